/*
 * Shows a recommended list whose own rows are two order lines, in a box 800 high. The rows go
 * through data and renderItem, while the request for recommendations is described apart from them
 * in requestParam, with pages of 10 starting from 0.
 */
import { Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { VexaRecommendedList } from '#/kit/index';

const orders = ['订单已提交', '预计明天送达'];
/**
 * One object serves as both exposure data and common data, so the two carry the same page and
 * event id.
 */
const place = { page: 'gallery', event_id: 'recommended' };

/** Products that a service recommends, below the rows of a page. */
export default function Recommended() {
  const s = useStyles();
  return (
    <View style={s.page}>
      <VexaRecommendedList
        data={orders}
        renderItem={(order) => <Text style={s.order}>{order}</Text>}
        function_id="recommended"
        requestParam={{ page: 0, pageSize: 10, source: 1 }}
        rcmExposeDataNew={place}
        rcmCommonData={place}
      />
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  page: { height: 800 },
  order: { padding: 12, fontSize: 16, lineHeight: 24, color: c.text, backgroundColor: c.card },
}));
