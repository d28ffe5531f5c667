import { Component, type ReactNode } from 'react';
import { RefreshControl, SectionList, type SectionListProps } from 'react-native';
import { FetchingView } from '../page/FetchingView';

export interface ListSection<Row> {
  title?: string;
  data: readonly Row[];
}

type Drawing<Row> = Pick<SectionListProps<Row, ListSection<Row>>, 'renderItem' | 'renderSectionHeader'>;

export interface AutoSectionListViewProps<Row> extends Drawing<Row> {
  netWork?: () => Promise<readonly ListSection<Row>[]>;
}

interface AutoSectionListViewState<Row> {
  /** None until the first load has ended. */
  sections?: readonly ListSection<Row>[];
  refreshing: boolean;
}

/** A list in sections that loads itself. Its owner may use the sections and the platform's list. */
export class AutoSectionListView<Row> extends Component<
  AutoSectionListViewProps<Row>,
  AutoSectionListViewState<Row>
> {
  override state: AutoSectionListViewState<Row> = { refreshing: false };
  data: readonly ListSection<Row>[] = [];
  sectionList: SectionList<Row, ListSection<Row>> | null = null;
  private isGone = false;

  override componentDidMount(): void {
    this.load();
  }

  override componentWillUnmount(): void {
    this.isGone = true;
  }

  private async load(): Promise<void> {
    const { netWork } = this.props;
    if (!netWork) return;
    try {
      const sections = await netWork();
      if (this.isGone) return;
      this.data = sections;
      this.setState({ sections, refreshing: false });
    } catch (error) {
      // The view stays as it is; whoever sends the request has told the user.
      console.warn('The sections of a list could not be loaded', error);
    }
  }

  private readonly refresh = (): void => {
    this.setState({ refreshing: true });
    this.load();
  };

  private readonly holdList = (list: SectionList<Row, ListSection<Row>> | null): void => {
    this.sectionList = list;
  };

  override render(): ReactNode {
    const { renderItem, renderSectionHeader } = this.props;
    const { sections, refreshing } = this.state;
    if (!sections) return <FetchingView />;
    return (
      <SectionList
        ref={this.holdList}
        sections={sections}
        renderItem={renderItem}
        renderSectionHeader={renderSectionHeader}
        keyExtractor={(row, index) => `${row}${index}`}
        refreshControl={<RefreshControl refreshing={refreshing} onRefresh={this.refresh} />}
      />
    );
  }
}
