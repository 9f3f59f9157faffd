#pragma once
#include "features/guild/UICon_Munpa.h"
#include "features/guild/buffs/BuffAuction.h"
#include "ui/framework/TabPanel.h"
#include "ui/items/AmountPanel.h"

class ListItem_Munpa_Buff : public ListItem {
 public:
  WIDGETS(Image_Buff, Image_InActiveBg, Text_BuffLv, Text_BuffName, Text_BuffEff, Text_BuffNextEffT, Text_BuffNextEff,
          Image_Goods, Text_NeedGoods, Text_NeedMunpaLvT, Text_NeedMunpaLv, Text_MaxLv, Button_Type1_Munpa)
  CLICKS(ClickBuffList, ClickUpgrade)
  void ClickBuffList();
  void ClickUpgrade();
  void show(int buff);
};

// The buffs of one kind: for every day, or for raids.
class MunpaBuffList : public TabPanel {
 public:
  Rows<ListItem_Munpa_Buff> _InfinitScroll{this, "_InfinitScroll"};
  void onBuilt() override;
  virtual void refresh();

 protected:
  virtual int tab() const = 0;
  virtual Widget& names() = 0;
  virtual Widget& values() = 0;
  std::vector<int> _List_BuffIndex;
};
class MunpaNormalBuffList : public MunpaBuffList {
 public:
  WIDGETS(Text_BuffList, Text_BuffValList)

 protected:
  int tab() const override { return 1; }
  Widget& names() override { return Text_BuffList; }
  Widget& values() override { return Text_BuffValList; }
};
class MunpaRaidBuffList : public MunpaBuffList {
 public:
  WIDGETS(_BuffListText, _BuffValueListText, _BuffTimeText, Text_RemainTime, _RentalButton_Image)
  void refresh() override;

 protected:
  int tab() const override { return 2; }
  Widget& names() override { return _BuffListText; }
  Widget& values() override { return _BuffValueListText; }
};

// Those that are bought by the day.
class ListItem_Munpa_DayBuff : public ListItem {
 public:
  WIDGETS(Image_Buff, Text_BuffName, Text_BuffEff, Text_RemainTime, Image_Goods, Text_NeedGoods, Text_NeedMunpaLv,
          Button_Buy)
  CLICKS(ClickBuy)
  void show(int buff);
  void ClickBuy();
};
class MunpaDayBuffList : public TabPanel {
 public:
  Rows<ListItem_Munpa_DayBuff> _InfinitScroll{this, "_InfinitScroll"};
  void onBuilt() override;
  void refresh();
};

// Days of a buff that guilds buy.
class Control_BangpaBuff_Use : public AmountPanel {
 public:
  WIDGETS(image_Icon, Text_Name, Text_Expain, Button_BuyTry)
  CLICKS(Buff_Buy_Try)
  void Open(int index);
  using UICon::Open;
  void refresh();  // the guild has bought something, or has other funds
  void Buff_Buy_Try();

 protected:
  void changed(int days) override;

 private:
  int iBuyIndex = 0;
  int64_t iFindValue = 0;  // the most days
};

class MunpaBuffInfoCon : public GuildPanel {
 public:
  WIDGETS(_Text_MunpaCoin, _Text_MunpaDia, Text_Power, Text_StatEffTitle, Text_StatEfflist, Text_StatEffValuelist,
          Btn_Buy, Text_Btn_Buy, Image_Btn_Buy)
  enum Tab { Always, Raids, Days, Auction, tabCount };
  Widgets Text_SubTab{this, "Text_SubTab", tabCount}, _TabCheckObject{this, "_TabCheckObject", tabCount};
  Child<MunpaNormalBuffList> _NomalBuffList{this, "_NomalBuffList"};
  Child<MunpaRaidBuffList> _RaidBuffList{this, "_RaidBuffList"};
  Child<MunpaDayBuffList> _DayBuffList{this, "_DayBuffList"};
  Child<::Control_Auction> Control_Auction{this, "Control_Auction"};
  Child<Control_BangpaBuff_Use> control_Buy{this, "control_Buy"};
  Child<::Control_Buff_Auction> Control_Buff_Auction{this, "Control_Buff_Auction"};
  CLICKS(ClickRentBuff)
  CLICKS_EACH(4, ClickTab)

  void fill() override;
  void refresh() override;
  void onBuilt() override;
  void ClickTab(int tab);
  void select(int buff);  // of the raid list
  void ClickUpgrade(int buff);
  void ClickRentBuff();
  int selected() const { return iSelectedId; }

 private:
  int iSelectedId = 0;  // 0: none
  Tabs tabs_{Text_SubTab, _TabCheckObject};
};
