/** News of the company, the newest first. */
export const news = [
  { code: 'N1', title: '元旦营业时间安排', icon: 'notice', daysAgo: 0 },
  { code: 'N2', title: '沁岚洗烘一体机新品到店，卖点速览', icon: 'goods', daysAgo: 1 },
  { code: 'N3', title: '旧机换新上门流程调整', icon: 'notice', daysAgo: 3 },
  { code: 'N4', title: '冬季空调安装安全课上线', icon: 'course', daysAgo: 5 },
  { code: 'N5', title: '年度服务之星评选开始报名', icon: 'award', daysAgo: 8 },
  { code: 'N6', title: '样机陈列检查要点', icon: 'course', daysAgo: 12 },
] as const;
