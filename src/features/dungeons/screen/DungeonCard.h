#pragma once
#include "data/dungeons/TextData_SpecialDungeonInfo.h"
#include "ui/framework/ListItem.h"

// How the cards of one kind of dungeon differ from the others.
struct DungeonKind {
  Enum_DungeonType type;
  bool closes = false;   // it can't be chosen outside its hours
  bool charges = false;  // time can be added to it on the card
};

// A dungeon in the strip of its tab: when it is open, how much time is left, why it can't be entered.
class DungeonCard : public ListItem {
 public:
  WIDGETS(Image_UIBg, Text_Title, _TitleObject, _InfoObject, Image_Lock, Text_Lock, _Eff_Difficult, _Button_Difficult,
          _DifficultText)
  Widget UseTimeCon{this, "UseTimeCon", Widget::Optional}, Text_UseTime{this, "Text_UseTime", Widget::Optional},
      BasicTimeCon{this, "BasicTimeCon", Widget::Optional}, Text_BasicTimeT{this, "Text_BasicTimeT", Widget::Optional},
      Text_BasicTime{this, "Text_BasicTime", Widget::Optional},
      Text_ChargeTimeT{this, "Text_ChargeTimeT", Widget::Optional},
      Text_ChargeTime{this, "Text_ChargeTime", Widget::Optional},
      Button_ChargeTime{this, "Button_ChargeTime", Widget::Optional}, _EventDate{this, "_EventDate", Widget::Optional},
      _EventDateText{this, "_EventDateText", Widget::Optional};
  CLICKS(ClickListItem, ClickRewardList, ClickDifficultyChange, ClickCharge)

  virtual const DungeonKind& kind() const = 0;
  virtual void show(int dungeon);
  void ClickListItem() override;
  virtual void ClickRewardList();
  virtual void ClickDifficultyChange();
  void ClickCharge();
  Vec2 ownSize() const override { return {376, 690}; }

 protected:
  using Row = _TextData_SpecialDungeonInfo;
  virtual void showTimes(const Row& row, bool open);
  void showDifficulty(bool choice, int difficulty);
  void lock(const std::string& why);
  int dungeon_ = 0, difficulty_ = 0;
};

template <Enum_DungeonType type, bool closes = false, bool charges = false>
class DungeonCardOf : public DungeonCard {
 public:
  static constexpr DungeonKind its{type, closes, charges};
  const DungeonKind& kind() const override { return its; }
};
class ListItem_SpecialDungeon : public DungeonCardOf<Enum_DungeonType::Dungeon, true, true> {};
class ListItem_BossDungeon : public DungeonCardOf<Enum_DungeonType::Daily, false, true> {};
class ListItem_EventDungeon : public DungeonCardOf<Enum_DungeonType::Event, false, true> {};
class ListItem_CooperateDungeon : public DungeonCardOf<Enum_DungeonType::Cooper> {};
class ListItem_LawnesslessDungeon : public DungeonCardOf<Enum_DungeonType::Lawnessless> {};

// Damage is counted there; it costs coins, and the best are ranked.
class ListItem_DPSDungeon : public DungeonCardOf<Enum_DungeonType::DPS> {
 public:
  WIDGETS(Text_UseTimeT)
  void ClickListItem() override;
  void ClickRewardList() override;
  void ClickDifficultyChange() override {}

 protected:
  void showTimes(const Row& row, bool open) override;
};

class ListItem_BossRaid : public DungeonCardOf<Enum_DungeonType::BossRaid> {
 public:
  WIDGETS(_Text_EnterFloor)
  void show(int raid) override;
  void ClickListItem() override;
  void ClickRewardList() override;
  void ClickDifficultyChange() override;
};
