#include "ui/dialogs/ResultDialogs.h"

#include "core/Numbers.h"
#include "core/Texts.h"
#include "data/dungeons/TextData_TraningCaveInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "ui/Helpers.h"
#include "ui/dialogs/ItemPictures.h"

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

void ResultDialog::begin(std::function<void()> dele) {
  newQuestion();
  Receive = std::move(dele);
}

void ConfirmManager_RewardItem::SetTraningReward(int cave, std::function<void()> dele, bool) {
  begin(std::move(dele));
  const auto* floor = TextDataHolder::GetTextData_TraningCaveInfo().m_dicTextData_TraningCaveInfo.find(cave);
  if (!floor) return ClickConfirm();
  Text_ConfirmTitle = fmt::format("수련 동굴 지하{}층 보상 아이템", floor->iFloor);
  Image_RewardCoinCon.hide();
  VerticalLayoutGroup.shown(showAmount(Image_RewardExpCon, Text_Exp, floor->iRewardEXP, grouped(floor->iRewardEXP)));
  for (Widget& place : Image_IconBg) place.hide();
  size_t filled = 0;
  for (size_t i = 0; i < std::min(floor->iRewardItem.size(), floor->iRewardCount.size()); ++i) {
    if (filled == ItemIcon.size()) break;
    if (!isKnown(floor->iRewardItem[i])) continue;
    Image_IconBg[filled].show();
    ui::showItem(ItemIcon[filled++].object(), {floor->iRewardItem[i], false, floor->iRewardCount[i], {}});
  }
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
    ui::showItem(ItemIcon[i].object(), {itemID[i], false, itemVar[i], {}});
  }
}

void ConfirmManager_StatResult::SetConfirm_QuestReward(std::function<void()> dele, const std::string& title,
                                                       const std::vector<std::string>& list_RegistList,
                                                       const std::string& explain) {
  begin(std::move(dele));
  Text_StatTitle = title;
  RectTransform.object().setSize({750, std::clamp(100 + 40 * (float(list_RegistList.size()) - 1), 100.0f, 300.0f)});
  Text_Stat.textColor({0, 0.83f, 1, 1});
  Text_Stat = fmt::format("{}", fmt::join(list_RegistList, "\n"));
  readFromTop(*this);
  Text_StatExplain.shown(!explain.empty());
  Text_StatExplain = explain;
}
