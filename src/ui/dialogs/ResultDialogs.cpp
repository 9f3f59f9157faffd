#include "ui/dialogs/ResultDialogs.h"

#include "core/Numbers.h"
#include "core/Player.h"
#include "core/Texts.h"
#include "data/dungeons/TextData_TraningCaveInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/quests/TextData_QuestInfo.h"
#include "engine/scene/Tween.h"
#include "ui/Helpers.h"

namespace {
bool showAmount(Widget& group, Widget& label, int amount, const std::string& text) {
  group.shown(amount != 0);
  label = text;
  return amount != 0;
}
std::string inTenThousands(int amount) {
  return amount < 10000 ? grouped(amount) : grouped(amount / 10000) + tr("SYSTEM.BASIC.TenThousand");
}
bool isKnown(int item) { return item != 0 && TextDataHolder::GetTextData_ItemInfo().find(item); }
}  // namespace

void cancelOlderQuestions() {
  std::vector<Ref<OlderDialog>> asking;
  for (const auto& one : UIManager::UIParent[size_t(enum_SortingLayer::UIHighOver)]->children())
    if (const Ref<OlderDialog> dialog = one->get<OlderDialog>(); dialog && !dynamic_cast<ResultDialog*>(dialog.get()))
      asking.push_back(dialog);
  for (const Ref<OlderDialog>& dialog : asking)
    if (dialog && dialog->activeSelf()) dialog->ClickCancel();
}

void ResultDialog::begin(std::function<void()> dele) {
  newQuestion();
  Receive = std::move(dele);
}

void ConfirmManager_RewardItem::list(int coins, int experience, const std::vector<ItemPicture>& items) {
  const bool money = showAmount(Image_RewardCoinCon, Text_RewardCoin, coins, grouped(coins)),
             some = showAmount(Image_RewardExpCon, Text_Exp, experience, grouped(experience));
  VerticalLayoutGroup.shown(money || some);
  for (Widget& place : Image_IconBg) place.hide();
  size_t filled = 0;
  for (ItemPicture item : items) {
    if (filled == ItemIcon.size()) break;
    if (item.sprite.empty() && !isKnown(item.index)) continue;
    Image_IconBg[filled].show();
    item.whole = true;
    ui::showItem(ItemIcon[filled++].object(), item);
  }
}
void ConfirmManager_RewardItem::appear(bool quick) {
  quick_ = quick;
  Tween::stopAll(object());
  object().need<Control>().groupAlpha = 1;
  if (!quick) AlphaProcessOn(0, 1);
}
void ConfirmManager_RewardItem::leave() { quick_ ? hide() : AlphaProcessOff(1, 0); }
void ConfirmManager_RewardItem::AlphaProcessOn(float fStart, float fEnd) {
  Control& face = object().need<Control>();
  tween(object(), fStart, fEnd, 0.25f, [&face](float alpha) { face.groupAlpha = alpha; }).delay(1);
}
void ConfirmManager_RewardItem::AlphaProcessOff(float fStart, float fEnd) {
  Control& face = object().need<Control>();
  tween(object(), fStart, fEnd, 0.25f, [&face](float alpha) { face.groupAlpha = alpha; }).then([this] { hide(); });
}
void ConfirmManager_RewardItem::SetConfirm_QuestReward(int quest, std::function<void()> dele, bool bQuick) {
  begin(std::move(dele));
  const TextData_QuestInfo& quests = TextDataHolder::GetTextData_QuestInfo();
  const auto* const its = quests.m_dicTextData_QuestInfo_New.find(quest);
  appear(!its || bQuick);
  if (!its) return ClickConfirm();
  older::closeWindowOfStep();
  CelebrateEff.hide();
  Text_ConfirmTitle = its->strQuest_Name + tr("UI.BASIC.REWARD.ITEM");
  constexpr int givesCharms = 1013;  // which no row of it names
  std::vector<ItemPicture> items;
  if (quest == givesCharms)
    items.push_back({.amount = 4, .sprite = "BUJEOG0006"});
  else
    for (const QuestReward& one : quests.GetRewardItem(player::job(), quest))
      items.push_back({one.ItemIndex, one.BoundType, one.ItemValue, {}});
  list(its->iQuest_RewardCoin, its->iQuest_RewardExp, items);
}
void ConfirmManager_RewardItem::SetTraningReward(int cave, std::function<void()> dele, bool bQuick) {
  begin(std::move(dele));
  const auto* floor = TextDataHolder::GetTextData_TraningCaveInfo().m_dicTextData_TraningCaveInfo.find(cave);
  appear(!floor || bQuick);
  if (!floor) return ClickConfirm();
  older::closeWindowOfStep();
  CelebrateEff.hide();  // anew each time
  CelebrateEff.show();
  Text_ConfirmTitle = fmt::format("수련 동굴 지하{}층 보상 아이템", floor->iFloor);
  std::vector<ItemPicture> items;
  for (size_t i = 0; i < std::min(floor->iRewardItem.size(), floor->iRewardCount.size()); ++i)
    items.push_back({floor->iRewardItem[i], false, floor->iRewardCount[i], {}});
  list(0, floor->iRewardEXP, items);
}

void ConfirmManager_RewardItem2::SetConfirm_QuestReward2(const std::string& strTitle, int exp, int coin, int dia,
                                                         const std::vector<int>& itemID,
                                                         const std::vector<int>& itemVar, std::function<void()> dele) {
  begin(std::move(dele));
  if (itemID.size() > ItemIcon.size() || itemID.size() != itemVar.size()) {
    Log::error("{}: {} items with {} amounts can't be shown", strTitle, itemID.size(), itemVar.size());
    return ClickConfirm();
  }
  Text_ConfirmTitle = strTitle;
  const bool coins = showAmount(Image_RewardCoinCon, Text_RewardCoin, coin, inTenThousands(coin)),
             dias = showAmount(Image_RewardDiaCon, Text_RewardDia, dia, inTenThousands(dia)),
             some = showAmount(Image_RewardExpCon, Text_Exp, exp, grouped(exp));
  VerticalLayoutGroup.shown(coins || dias || some);
  for (Widget& place : Image_IconBg) place.hide();
  for (size_t i = 0; i < itemID.size(); ++i) {
    if (!isKnown(itemID[i])) continue;
    Image_IconBg[i].show();
    ui::showItem(ItemIcon[i].object(), {.index = itemID[i], .amount = itemVar[i], .whole = true});
  }
}

void ConfirmManager_StatResult::tellStats(const std::string& title, const std::string& stats, Color color,
                                          float height) {
  Text_StatTitle = title;
  RectTransform.object().setSize({750, height});
  Text_Stat.textColor(color);
  Text_Stat = stats;
  readFromTop(*this);
}
void ConfirmManager_StatResult::SetConfirm_QuestReward(std::function<void()> dele, const std::string& title,
                                                       const std::vector<std::string>& list_RegistList,
                                                       const std::string& explain) {
  begin(std::move(dele));
  tellStats(title, fmt::format("{}", fmt::join(list_RegistList, "\n")), {0, 0.83f, 1, 1},
            std::clamp(100 + 40 * (float(list_RegistList.size()) - 1), 100.0f, 300.0f));
  Text_SinSuSuJib.hide();
  setOrHide(Text_StatExplain, explain);
}
void ConfirmManager_StatResult::SetConfirm_SinSuSuJib(std::function<void()> dele, const std::string& title,
                                                      const std::string& sinsuCollection,
                                                      const std::string& sinsuStat) {
  begin(std::move(dele));
  tellStats(title, sinsuStat, colors::white, 135);
  setOrHide(Text_SinSuSuJib, sinsuCollection);
  Text_StatExplain.hide();
}
