#include "features/events/older/WelcomePackageCon.h"

#include "core/Player.h"
#include "core/ServerTime.h"
#include "data/events/TextData_GrowPackage.h"
#include "data/items/TextData_ItemInfo.h"
#include "features/events/Claims.h"
#include "features/events/older/EventUIContainer.h"
#include "features/mainscreen/older/PlayUIManager.h"
#include "login/TimeStamps.h"
#include "ui/Helpers.h"
#include "ui/dialogs/Questions.h"
#include "ui/dialogs/ResultDialogs.h"
#include "ui/framework/OlderWindows.h"

namespace {
constexpr int welcomePackage = 101;
const auto& table() { return TextDataHolder::GetTextData_GrowPackage().m_dicTextData_GrowPackage; }

std::string amountText(int amount) { return amount < 10000 ? grouped(amount) : grouped(amount / 10000) + "만"; }
// Of the five, the one for the player's job.
Reward itemOf(const _TextData_GrowPackage& row) {
  const size_t job = player::jobColumn();
  return job < row.list_RewardItemIDX.size() ? Reward::item(row.list_RewardItemIDX[job], row.iGrowPackage_Var)
                                             : Reward{};
}

const events::Granted onStep(welcomePackage, [](const CP_Event& claim, int) {
  const auto* const row = table().find(claim.iRewardOrder);
  if (!row || claim.iEventType != welcomePackage) return;
  for (auto& [index, package] : GameMain::dic_EventGrowPackage) {
    if (package.uEUnique != claim.uEUnique) continue;
    int place = 0;
    for (const auto& [key, step] : table()) {
      if (key == claim.iRewardOrder) package.dwRewardInfo |= 1u << (place & 31);
      place += step.iGrowPackage_CashStoreIDX == row->iGrowPackage_CashStoreIDX;
    }
  }
  const Reward item = itemOf(*row);
  olderDialog<ConfirmManager_RewardItem2>().SetConfirm_QuestReward2(
      "협린이를 환영해! 보상을 받았습니다.", 0, row->iGrowPackage_Coin, row->iGrowPackage_Dia, {item.index},
      {int(item.count)}, [] { Log::log("WelcomePackage_ConfirmRecive : True"); });
  if (auto* screen = older::shown<EventUIContainer>(); screen && screen->WelcomePackageCon->activeSelf())
    screen->WelcomePackageCon->ScrollRect_Package.refresh();
});
}  // namespace

// --- growth packages

static bool isTaken(const EventData_1& package, int place) { return package.dwRewardInfo >> (place & 31) & 1; }
static bool isReached(const _TextData_GrowPackage& step) { return player::level() >= step.iGrowPackage_CheckLv; }

void ListItem_WelcomePackage::show(const EventData_1& package, int key, int place) {
  DataKey = key;
  const _TextData_GrowPackage& row = table().at(key);
  const bool bought = package.dwProgressInfo != 0, taken = isTaken(package, place), reached = isReached(row);
  Image_InActive.shown(!bought);
  Text_Title = row.iGrowPackage_CheckLv ? fmt::format("{}레벨 달성", row.iGrowPackage_CheckLv) : "즉시 지급";
  setOrHide(Text_Progress, taken ? "획득 완료" : reached ? "" : "미완료");
  Text_Progress.textColor(taken ? Color{0, 1, 0, 1} : Color{1, 0.5f, 0, 1});
  Button_Type1_Reward.shown(!taken && reached);
  usable(Button_Type1_Reward, bought);
  const std::pair<const char*, int> money[] = {{"Goods_01", row.iGrowPackage_Dia}, {"Goods_00", row.iGrowPackage_Coin}};
  for (size_t i = 0; i < std::size(money); ++i) {
    ItemIcon[i].object().setActive(money[i].second > 0);
    if (money[i].second > 0) ItemIcon[i].SetDirectly(money[i].first, amountText(money[i].second));
  }
  const Reward item = itemOf(row);
  ItemIcon[2].object().setActive(TextDataHolder::GetTextData_ItemInfo().find(item.index));
  if (ItemIcon[2].activeSelf()) ItemIcon[2].SetItemIcon(item.index, ui::numberOn(item), true);
}
void ListItem_WelcomePackage::ClickReward() { above<WelcomePackageCon>(*this).ClickReward(int(DataKey)); }

bool WelcomePackageCon::waits(uint32_t package) {
  const EventData_1* const its = GameMain::dic_EventGrowPackage.find(package);
  if (!its || its->dwProgressInfo == 0 || !events::runs(*its)) return false;
  int place = 0;
  for (const auto& [key, row] : table())
    if (uint32_t(row.iGrowPackage_CashStoreIDX) == its->uEUnique && !isTaken(*its, place++) && isReached(row))
      return true;
  return false;
}
bool WelcomePackageCon::SetWelcomePackage(uint32_t package) {
  package_ = package;
  const EventData_1* const its = record();
  if (its && events::runs(*its)) return Open(), true;
  if (its) tell("이벤트 기간이 아닙니다.");
  hide();
  return false;
}
void WelcomePackageCon::onBuilt() {
  ScrollRect_Package.fill([this](ListItem_WelcomePackage& row, int i) { row.show(*record(), steps_[size_t(i)], i); });
}
void WelcomePackageCon::fill() {
  const EventData_1& package = *record();
  Text_EventPeriod =
      "(" + dateText("yyyy'년' M'월'd'일'", GameMain::GetDateTime_ByLocal(package.uStartTime)) + " ~ 별도 공지까지)";
  steps_.clear();
  int done = 0;  // the last one that he has, or can have
  for (const auto& [key, row] : table()) {
    if (uint32_t(row.iGrowPackage_CashStoreIDX) != package.uEUnique) continue;
    if (steps_.empty()) {
      Title_Text = row.iGrowPackage_Name;
      BackgroundImage.sprite(row.iGrowPackage_Background);
    }
    if (isTaken(package, int(steps_.size())) || isReached(row)) done = int(steps_.size());
    steps_.push_back(key);
  }
  ScrollRect_Package.keep(steps_.size());
  ScrollRect_Package->SetLine(done);
}
void WelcomePackageCon::ClickReward(int step) {
  const EventData_1* const package = record();
  if (package && package->dwProgressInfo != 0) NetworkMain::EventReward(welcomePackage, step, package->uEUnique);
}
void WelcomePackageCon::ClickGoShop() { PlayUIManager::GetCashShopInfo(2); }
