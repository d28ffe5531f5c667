import { useState } from 'react';
import { View } from 'react-native';
import { PageContainer } from '@/common/component/page/PageContainer';
import { RefusalNotice } from '@/common/component/page/RefusalNotice';
import { bs } from '@/common/style/bs';
import { executeOnce } from '@/core/executeOnce';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { deviceEvents } from '@/platform/deviceEvents';
import type { DutyOperateItem } from '../shift/ClassesCountDataModel';
import { type MergedShifts, readSelection } from '../shift/ShiftSelection';
import { ShiftStatistics } from '../shift/ShiftStatistics';
import { useShiftFigures } from '../shift/useShiftFigures';
import { HasAccountClassesCardView } from './HasAccountClassesCardView';

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    ClassesCount: MergedShifts;
  }
}

/** The figures of several shifts that were handed over, as one. */
export function ClassesCount(props: ScreenProps<'ClassesCount'>) {
  const { navigation, route } = props;
  const { selection, data, refusal, load } = useShiftFigures(readSelection(route.params));
  const [openShift] = useState(() =>
    executeOnce(({ handId, employUid }: DutyOperateItem) => {
      navigatorTool.setProps({ navigation }).push('EmployeeClassesDetail', { handId, employUid });
    }, 1500),
  );
  return (
    <PageContainer
      title="班次统计"
      showBottomLine
      leftItem={{ layout: 'back' }}
      loading={!data && !refusal}
      onDidBlur={() => deviceEvents.emit('reloadCanShrinkList')}
    >
      {data ? (
        <ShiftStatistics model={data} selection={selection} navigation={navigation}>
          <HasAccountClassesCardView
            dataSource={data.dutyOperateList}
            onClick={openShift}
            rightClick={() => navigatorTool.close({ navigation })}
          />
          <View style={bs.setHeight(16)} />
        </ShiftStatistics>
      ) : (
        refusal && <RefusalNotice refusal={refusal} load={load} />
      )}
    </PageContainer>
  );
}
