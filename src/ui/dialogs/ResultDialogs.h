#pragma once
#include "ui/dialogs/ItemPictures.h"
#include "ui/dialogs/OlderDialog.h"
#include "ui/framework/UIManager.h"

namespace older {
void closeWindowOfStep();  // in which the player has earned the reward of the older guide's step
}

// What the player has got, in older dialogs with one button; `dele` hears that he has read it.
//   olderDialog<ConfirmManager_StatResult>().SetConfirm_QuestReward([] {}, title, lines, "");
class ResultDialog : public OlderDialog {
 public:
  CLICKS(ClickConfirm)
  void ClickConfirm() override { answer(Receive); }
  void ClickCancel() override { ClickConfirm(); }

 protected:
  void begin(std::function<void()> dele);
  bool declinable() const override { return false; }
  std::function<void()> Receive;
};

// Money, experience and items.
class ConfirmManager_RewardItem : public ResultDialog {
 public:
  WIDGETS(Text_ConfirmTitle, VerticalLayoutGroup, Image_RewardCoinCon, Image_RewardExpCon, Text_RewardCoin, Text_Exp,
          CelebrateEff)
  Widgets Image_IconBg{this, "Image_IconBg", 5}, ItemIcon{this, "ItemIcon", 5};
  // bQuick: at once, else it fades in and out.
  void SetConfirm_QuestReward(int quest, std::function<void()> dele, bool bQuick);
  void SetTraningReward(int cave, std::function<void()> dele, bool bQuick);  // of a floor of the training cave

 private:
  void list(int coins, int experience, const std::vector<ItemPicture>& items);
  void AlphaProcessOn(float fStart, float fEnd);
  void AlphaProcessOff(float fStart, float fEnd);
  void appear(bool quick);
  void leave() override;
  bool quick_ = true;
};
class ConfirmManager_RewardItem2 : public ResultDialog {
 public:
  WIDGETS(Text_ConfirmTitle, VerticalLayoutGroup, Image_RewardCoinCon, Image_RewardDiaCon, Image_RewardExpCon,
          Text_RewardCoin, Text_RewardDia, Text_Exp)
  Widgets Image_IconBg{this, "Image_IconBg", 4}, ItemIcon{this, "ItemIcon", 4};
  // An item 0 leaves its place empty.
  void SetConfirm_QuestReward2(const std::string& strTitle, int exp, int coin, int dia, const std::vector<int>& itemID,
                               const std::vector<int>& itemVar, std::function<void()> dele);
};

// Lines of stats.
class ConfirmManager_StatResult : public ResultDialog {
 public:
  WIDGETS(Text_StatTitle, Text_Stat, Text_SinSuSuJib, Text_StatExplain, RectTransform)
  void SetConfirm_QuestReward(std::function<void()> dele, const std::string& title,
                              const std::vector<std::string>& list_RegistList, const std::string& explain);
  // An entry of the beasts' book, and what it gives.
  void SetConfirm_SinSuSuJib(std::function<void()> dele, const std::string& title, const std::string& sinsuCollection,
                             const std::string& sinsuStat);

 private:
  void tellStats(const std::string& title, const std::string& stats, Color color, float height);
};

// The older dialog of this kind, in front of all windows; made when it is first wanted.
template <class T>
T& olderDialog() {
  SceneObject& layer = *UIManager::UIParent[size_t(enum_SortingLayer::UIHighOver)];
  Ref<T> dialog = layer.getBelow<T>();
  if (!dialog) {
    SceneObject& object = SceneObject::create("Dialog", &layer);
    object.stretch();
    object.hide();
    dialog = object.add<T>();
  }
  dialog->object().setLastSibling();
  dialog->show();
  return *dialog;
}

// What the older dialogs ask has no use any more: the player has fallen, say, or left the place. What he has got he
// still reads.
void cancelOlderQuestions();
