/** Words that Hong Kong has others for, two by two. */
const words = `
  冰箱 雪櫃 冷柜 冰櫃 空调 冷氣機 电热水器 電熱水爐 洗碗机 洗碗碟機 电水壶 電熱水壺
  吸油烟机 抽油煙機 油烟机 抽油煙機 烟机 抽油煙機 燃气灶 煤氣爐 灶具 煮食爐 微波炉 微波爐
  空气炸锅 氣炸鍋 破壁机 高速攪拌機 机器人 機械人 电风扇 風扇 空气净化器 空氣清新機
  加湿器 放濕機 取暖器 暖風機 净水器 濾水器 吹风机 風筒 平板电脑 平板電腦 笔记本电脑 手提電腦
  投影仪 投影機 音箱 喇叭 手表 手錶 表盘 錶盤 英寸 吋 屏幕 螢幕 护发 護髮 制冰 製冰
  定制 訂製 除菌除螨 除菌防敏
  商品 貨品 商家 商戶 门店 分店 导购 銷售員 店铺 店舖 库存 存貨 编码 編號 挂单 暫存單
  下单 落單 小票 單據 凭证 單據 付款 付款 支付 付款 微信支付 微信支付 转账 轉帳 返券 回贈券
  预存 預繳 返现 現金回贈 延长保修 延長保養 延保 延長保養 保修 保養 立减 即減 配送 送貨
  送货上门 送貨上門 到店自提 分店自取 自提 自取 提货 取貨 快递 速遞 出库 出貨 调货 調貨
  后仓 貨倉 核销 兌換 权益 禮遇 样机 陳列品 出清 清貨 驳回 拒絕 已通过 已批准 全部退款 全數退款 小区 屋苑 撤销 取消 员工 員工
  更改配送信息 更改送貨資料 改收货信息 更改送貨資料 退款记录 退款紀錄
  顾客服务 顧客服務 软件 軟件 网络 網絡 视频 影片 信息 資料 消息 訊息 短信 短訊 照片 相片 保存 儲存
  刷新 重新整理 上传 上載 登录 登入 注册 登記 账号 帳戶 二维码 QR碼 手机号 手提電話號碼
  公共顾客 公用顧客 客服 客戶服務 联系 聯絡 备注 備註 重复 重複 恢复 恢復 合并 合併 批准 批准 重试 再試
  刷新率 更新率 支持 支援 加载 載入 对公转账 公司轉帳 收银台 收銀處 邻里 鄰里
  圈友 推薦夥伴 运营商单据 電訊商文件 运营商 電訊商 前置品类 預裝家電 日常订金 訂金 发货定金 送貨訂金
  智能舒适家 舒適家居 舒适家 舒適家居 合同 合約 核验 核實
  当天 當日 周末 週末 周一 週一 周二 週二 周三 週三 周四 週四 周五 週五 周六 週六 周日 週日 本周 本週 上周 上週 两周 兩週
`;

/** Characters that it writes in another way, two by two. */
const characters = `
  万萬与與专專业業东東两兩个個临臨为為么麼乐樂习習买買于於云雲产產仅僅从從仑侖仓倉仪儀价價优優会會伞傘伟偉传傳体體余餘侧側倾傾储儲兰蘭关關兴興养養内內册冊写寫冲衝决決况況冻凍净淨准準减減几幾凭憑击擊划劃
  则則创創删刪别別办辦务務动動势勢区區华華协協单單卖賣占佔卫衞厂廠厅廳历歷压壓厘釐厢廂厦廈厨廚参參双雙发發变變叠疊叶葉号號后後吗嗎听聽启啓员員响響喷噴团團园園围圍国國图圖场場墙牆声聲壶壺处處备備复復头頭
  夹夾娱娛婴嬰学學宁寧宝寶实實宠寵审審宽寬对對导導将將尘塵尽盡层層属屬屿嶼岁歲岗崗岚嵐币幣师師带帶干乾并並广廣庆慶库庫应應废廢开開异異张張强強归歸当當录錄径徑态態总總戏戲户戶扫掃护護报報担擔拟擬拣揀择擇
  挂掛挥揮换換据據摄攝摆擺数數断斷无無旧舊时時显顯晖暉暂暫术術机機权權条條来來柜櫃标標栋棟栖棲样樣档檔桥橋检檢楼樓槛檻横橫橱櫥欢歡气氣汇匯汉漢没沒沥瀝洁潔浅淺测測涤滌游遊湾灣湿濕滚滾满滿滤濾滨濱潍濰潜潛
  澜瀾灯燈炉爐点點烟煙烧燒烫燙热熱焕煥状狀独獨环環现現电電画畫监監盘盤矿礦码碼础礎确確礼禮离離种種积積称稱竞競笔筆筛篩签簽简簡类類紧緊红紅约約级級纪紀纳納纸紙线線组組细細终終绍紹经經绑綁绒絨结結给給络絡
  绝絕统統继繼绩績续續维維综綜绿綠缓緩编編缝縫缩縮网網罗羅联聯肤膚胆膽脑腦脚腳舆輿舰艦节節苏蘇范範荐薦荡蕩获獲营營萧蕭蓝藍虚虛补補装裝见見规規视視览覽计計订訂认認让讓训訓议議讯訊记記讲講许許设設
  访訪证證评評识識词詞试試话話询詢该該详詳语語误誤说說请請诺諾读讀课課调調谈談谢謝负負责責败敗账賬货貨质質购購贴貼贷貸费費资資赊賒赠贈趋趨踪蹤车車转轉软軟轻輕载載较較辑輯输輸辞辭边邊达達过過运運还還这這
  进進远遠连連适適选選递遞遥遙邮郵采採释釋里裏钟鐘钱錢铭銘银銀链鏈销銷锁鎖锅鍋错錯键鍵镁鎂长長门門闪閃闭閉问問间間阅閱队隊阳陽际際陆陸陈陳险險随隨隐隱雾霧霁霽静靜页頁顶頂项項顺順须須顾顧预預领領频頻颖穎
  题題颜顏额額风風饭飯饰飾馈饋驳駁验驗骤驟鲜鮮黄黃齐齊龈齦
  书書帮幫够夠谁誰刚剛观觀迹跡陕陝宫宮岭嶺丰豐农農携攜鹭鷺邻鄰筑築杨楊稳穩励勵拨撥铜銅诚誠论論帘簾锋鋒违違迟遲尝嘗赶趕讨討厌厭绕繞弯彎抚撫绪緒们們轮輪损損扰擾诉訴练練拦攔垫墊浏瀏丢丟弃棄
  兑兌毕畢邓鄧冯馮韩韓蒋蔣刘劉马馬欧歐孙孫吴吳赵趙杰傑丽麗鸣鳴涛濤晓曉温溫钮鈕
`;

type Pair = readonly [from: string, to: string];

function pairsOf(parts: readonly string[]): Pair[] {
  return parts.flatMap((to, at) => (at % 2 ? [[parts[at - 1] as string, to] as const] : []));
}

/** Writes a text with other words and characters. The longest word counts, and of two for the same the first. */
function replacing(words: readonly Pair[], characters: readonly Pair[]): (text: string) => string {
  const spelling = new Map([...words, ...characters].reverse());
  const longestFirst = words.map(([word]) => word).sort((a, b) => b.length - a.length);
  const differing = new RegExp([...longestFirst, `[${characters.map(([one]) => one).join('')}]`].join('|'), 'g');
  return (text) => text.replace(differing, (found) => spelling.get(found) ?? found);
}

const wordPairs = pairsOf(words.trim().split(/\s+/));
const characterPairs = pairsOf([...characters.replace(/\s/g, '')]);
const toHongKong = replacing(wordPairs, characterPairs);

/** A text of the mainland as Hong Kong would write it. */
export const hongKong = (text: string): string => toHongKong(text).replace(/(?<=\d) 升/g, ' 公升');

const backwards = (pairs: readonly Pair[]) => pairs.map(([from, to]): Pair => [to, from]);
const toMainland = replacing(backwards(wordPairs), backwards(characterPairs));
const ownCharacters = new RegExp(`[${characterPairs.map(([, own]) => own).join('')}]`);

/** What Hong Kong writes, as the mainland would. Some of its words are the mainland's, too: its characters tell. */
export const mainland = (text: string): string => (ownCharacters.test(text) ? toMainland(text) : text);

/** To look in: words are found as the mainland writes them and as Hong Kong does. */
export const inBothWays = (text: string): string => `${text}\n${hongKong(text)}`;
