#pragma once
#include "ui/dialogs/FeatureWindows.h"
#include "ui/framework/BackKey.h"
#include "ui/items/ItemIcon_New.h"

struct _TextData_PartyDungeon;

// The leader wants to go in: is the player ready? Ten seconds to say so.
class UICon_Confirm_ReadyMessage : public UICon {
 public:
  WIDGETS(text_BossName_Difficulty, text_LeaderName, Image_ResponsFill, Button_Reject, Button_Accept)
  CLICKS(Accept, Reject)
  using UICon::Open;
  void Open(Dele_UICon_Confirm_ReadyMessage answer, const std::string& leader, int dIndex, int difficulty);
  void Accept();
  void Reject();  // so does whoever lets the time pass
  void Close() override;
  void onFrame() override;

 private:
  void answer(int result);
  Dele_UICon_Confirm_ReadyMessage answer_;  // none: he has answered
  BACK_KEY(Reject())
};

// The player has fallen in the party's dungeon. He may rise after a while.
class UIcon_Death_PartyDungeon : public UICon {
 public:
  WIDGETS(Text_Name, Text_RemainSecond, Image_Btn_Resurrection)
  CLICKS(ClickResurrection)
  void fill() override;
  void onFrame() override;  // it goes when he stands again
  void Close() override;    // and stays until then: nothing else lets him rise
  void wait(uint32_t seconds);
  void ClickResurrection();
};

// The dungeon is done: for how many tickets does he take rewards? Unanswered, it comes back on the next map.
class UICon_Confirm_PartyDungeon_ResultCount : public UICon {
 public:
  WIDGETS(_Text_TicketCount, _SliderCon)
  Widgets _Arr_ItemIcon_Back{this, "_Arr_ItemIcon_Back", 5}, _Text_Count{this, "_Text_Count", 5};
  Children<ItemIcon_New> _Arr_ItemIcon{this, "_Arr_ItemIcon", 5, {124, 124}};
  Child<ItemIcon_New> _Icon_Ticket{this, "_Icon_Ticket"};
  CLICKS(SliderChange, ClickPlus, ClickMinus, ClickMin, ClickMax, ClickApply)

  void fill() override;
  void SliderChange();
  void ClickPlus() { step(1); }
  void ClickMinus() { step(-1); }
  void ClickMin() { _SliderCon.value(1); }
  void ClickMax() { _SliderCon.value(float(most_)); }
  void ClickApply();

 private:
  void step(int by);
  int count() const { return std::max(1, int(_SliderCon.value())); }
  bool hasTickets() const;
  const _TextData_PartyDungeon* row_ = nullptr;
  int most_ = 1;
};

// How a dungeon ended, and what it brought.
class DungeonResult : public UICon {
 public:
  WIDGETS(Text_Title, Text_Expain)
  CLICKS(OnClickBackGround)
  void OnClickBackGround() { Close(); }

 protected:
  struct Words {
    const char *won, *wonMore, *lost, *lostMore;
    bool onIcons = false;  // the icons bear the amounts, too
  };
  void show(int result, const Words& words, Widgets& slots, Children<ItemIcon_New>& icons, Widgets& amounts,
            const std::vector<int>& items, const std::vector<bool>& bound, const std::vector<int>& counts);
};
class UICon_Confirm_PartyDungeon : public DungeonResult {
 public:
  Widgets ItemIcon_Parant{this, "ItemIcon_Parant", 4}, Text_Cnts{this, "Text_Cnts", 4};
  Children<ItemIcon_New> ItemIcon_News{this, "ItemIcon_News", 4, {124, 124}};
  void Confirm_PartyDungeon(int iResult, const std::vector<int>& ItemIndexs, const std::vector<bool>& ItemRoundType,
                            const std::vector<int>& ItemCounts);
};
class UICon_Confirm_Daily : public DungeonResult {
 public:
  Widgets ItemIcon_Parant{this, "ItemIcon_Parant", 3}, Text_Cnts{this, "Text_Cnts", 3};
  Children<ItemIcon_New> ItemIcon_News{this, "ItemIcon_News", 3, {124, 124}};
  void Confirm_Daily(int iResult, const std::vector<int>& ItemIndexs, const std::vector<bool>& ItemRoundType,
                     const std::vector<int>& ItemCounts);
};

namespace dungeons {
const _TextData_PartyDungeon* partyRow(int dungeon, int difficulty);
int tickets();  // that the player holds
}  // namespace dungeons
