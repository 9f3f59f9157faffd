#include "features/meridians/UICon_GyeongMaek.h"

#include <numeric>

#include "core/Switches.h"
#include "data/growth/TextData_GyeongMaekEnchantInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/skills/TextData_SKillInfo.h"
#include "features/draws/Draws.h"
#include "ui/dialogs/Openers.h"
#include "ui/dialogs/Questions.h"
#include "ui/hud/Currencies.h"

SCREEN(UICon_GyeongMaek, UICon_GyeongMaek, Full, UIMiddle, 0)

namespace {
constexpr int bonusTab = 5;  // only with the bonus for failed attempts
bool bonusIsOn() { return GameMain::SynthesisDefine_Check(RewardType::Gyeongmaek); }

const TextData_GyeongMaekInfo& table() { return TextDataHolder::GetTextData_GyeongMaekInfo(); }
const TextData_GyeongMaekEnchantInfo& prices() { return TextDataHolder::GetTextData_GyeongMaekEnchantInfo(); }

using Price = _TextData_GyeongMaekEnchantInfo;
std::vector<const Price*> pricesOf(int main, int sub) {  // by attempt
  std::vector<const Price*> all;
  for (const auto& [index, row] : prices().m_dicTextData_GyeongMaekEnchantInfo)
    if (row.GyMkEnchant_HighGroup == main && row.GyMkEnchant_LowGroup == sub) all.push_back(&row);
  return all;
}
enum_CostType currencyOf(int main, int sub) {
  const Price* const first = prices().GetBaseTextData_ByMainSubTab(main, sub);
  return first ? first->_CostType_GyMkEnchant_GoodsType() : enum_CostType::Null;
}
// Five attempts at once and a new beginning aren't sold for this money.
bool oneByOne(int main, int sub) {
  return bonusIsOn() && prices().GetPage_FullStsackCheck_CostType(main, sub) == enum_CostType::Confirmed_Heughyeolgong;
}
const _TextData_SKillInfo_New* skill(int index) {
  return TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(index, 1);
}
std::string percent(int billionths) { return fmt::format("{:g} %", billionths / 1e7); }
}  // namespace

// --- what a node gives
void ListItem_GyeongMaekOption::Setting(const _TextData_GyeongMaekInfo& node) {
  Text_StepName = node.GyMk_StepName;
  for (size_t i = 0; i < lines; ++i) Go_Text[i].shown(i < node.dic_Stat.size());
  size_t line = 0;
  for (const auto& [stat, value] : node.dic_Stat) {
    const auto [name, amount] = TextDataHolder::GetTextData_ItemInfo().statAndValue(stat, value);
    Text_Name[line] = name;
    const bool percentage = amount.ends_with('%');
    Text_Stat_Name[line++] = value == 0 ? "" : percentage ? fmt::format("{}%", value) : fmt::format(" +{}", value);
  }
  const auto* reward = node.RewardIndex != 0 ? skill(node.RewardIndex) : nullptr;
  go_Reward.shown(reward != nullptr);
  if (!reward) return;
  Image_Reward.sprite(reward->Skill_Icon);
  Text_Reward = reward->Skill_Name;
}
void ListItem_GyeongMaekOption::SetActive(bool open) {
  object().control->look = open ? "row.lit" : "row";
  const enum_TextColor color = open ? enum_TextColor::Yellow : enum_TextColor::Gray;
  for (Widget* text : {&Text_StepName, &Text_Reward}) UIManager::SetTextColor(color, *text);
  for (size_t i = 0; i < lines; ++i)
    for (Widget* text : {&Text_Name[i], &Text_Stat_Name[i]}) UIManager::SetTextColor(color, *text);
}

void GyeongMaekFailReward::onBuilt() {  // whichever is full, it gives the same
  SynthesisFailReward::onBuilt();
  for (Widget& icon : Image_Item) icon.sprite(UIManager::GetSprite_Goods(enum_CostType::Confirmed_Heughyeolgong).name);
}

// --- opening, closing, tabs
void UICon_GyeongMaek::onBuilt() {
  MainGyeongmaek->changed = [this] { drawOpen(); };
  MainGyeongmaek->finished = [this](int before, int now) { announce(before, now); };
}

void UICon_GyeongMaek::fill() {
  if (GameMain::dic_GyeongMaek.empty()) NetworkMain::SendGyeongMaekList();
  MainGyeongmaek->clear();
  for (int group = 0; group < meridians::mainGroups; ++group) {
    MainTabText[size_t(group)] = meridians::nameOf(group);
    MainTabText[size_t(group)].shown(table().dic_CSGyeongMaek.contains(group) && (group != bonusTab || bonusIsOn()));
  }
  main_ = -1;
  if (!table().GyMk_GroupCount.empty()) ClickMainTab(table().GyMk_GroupCount[0]);
}

void UICon_GyeongMaek::ClickMainTab(int tab) {
  const auto* pages = table().dic_CSGyeongMaek.find(tab);
  if (tab == main_ || !pages || MainGyeongmaek->busy() || !mainTabs_.pick(tab)) return;
  main_ = tab;
  sub_ = -1;
  for (int sub = 0; sub < int(SubTabText.size()); ++sub) {
    SubTabText[size_t(sub)] = meridians::nameOf(tab, sub);
    SubTabText[size_t(sub)].shown(sub < meridians::subGroups && pages->contains(sub));
  }
  ClickSubTab(pages->begin()->first);
}
void UICon_GyeongMaek::ClickSubTab(int tab) {
  if (MainGyeongmaek->busy()) return;
  PercenInfo.hide();
  if (tab == sub_ || !table().GyeongMaekDic_ContainCheck(main_, tab) || !subTabs_.pick(tab)) return;
  sub_ = tab;
  Text_GyeongMaekName = meridians::nameOf(main_, sub_);
  Image_Gyeongmaek.sprite(fmt::format("Image_GyeongMaek0{}", meridians::positionOf(main_, sub_) + 1));
  const auto nodes = meridians::nodesOf(main_, sub_);
  for (size_t i = 0; i < OptionTextList.size(); ++i) {
    OptionTextList[i].setActive(i < nodes.size());
    if (i >= nodes.size()) continue;
    OptionTextList[i].Setting(*nodes[i]);
    MainGyeongmaek->list_GyeongMaekIcons[i].Text_Name = nodes[i]->GyMk_StepName;
  }
  if (prices().GetPage_FullStsackCheck(main_, sub_) && meridians::missing(main_, sub_).empty())  // that stands there
    Control_SynthesisBouns->Open(RewardType::Gyeongmaek);
  else
    Control_SynthesisBouns->hide();
  readFromTop(*this);
  draw();
}

// --- the page
void UICon_GyeongMaek::SetPrefab() {
  draw();
  const bool lastAnswer = !PlayerControl::UILockSet.contains(UILock::Relic_Open);
  if (lastAnswer && Control_SynthesisBouns->activeSelf())
    NetworkMain::Request_Synthesis_FullStack_Count(int(RewardType::Gyeongmaek));
}
void UICon_GyeongMaek::draw() {
  setOrHide(Text_BGDeco, meridians::missing(main_, sub_));
  BG_Deco.shown(!Text_BGDeco.text().empty());
  MainGyeongmaek->Setting(meridians::positionOf(main_, sub_), page().iGyeongMaek_OpenCount, BG_Deco.shown());
  drawOpen();
}

void UICon_GyeongMaek::drawOpen() {
  const int open = MainGyeongmaek->open();
  for (int i = 0; i < meridians::nodes; ++i) OptionTextList[size_t(i)].SetActive(i < open);
  Text_CurGyeongmaekGrade =
      tr("UI.Gyeongmaek.CurLevel") + (open > 0 ? OptionTextList[size_t(open) - 1].Text_StepName.text() : "");
  Text_ChallengeCount = fmt::format("{} {}/ {}", tr("UI.GyeongMaek.Penetration.Count"), page().iGyeongMaek_ReinCount,
                                    prices().GetPage_MaxCount(main_, sub_));
  const bool can = !MainGyeongmaek->busy() && !complete(), together = !oneByOne(main_, sub_);
  usable(Btn_OneTry, can);
  usable(Btn_FiveTry, can && together);
  usable(Btn_Reset, can && together);
  go_FiveTryLock.shown(!together);
  go_ResetLock.shown(!together);
  drawPrices();
  if (PercenInfo.shown()) drawRates();
}

std::vector<int> UICon_GyeongMaek::nextPrices(size_t most) const {
  std::vector<int> next;
  const auto all = pricesOf(main_, sub_);
  for (size_t i = size_t(page().iGyeongMaek_ReinCount); i < all.size() && next.size() < most; ++i)
    next.push_back(all[i]->GyMkEnchant_Goods);
  return next;
}

void UICon_GyeongMaek::drawPrices() {
  const enum_CostType currency = currencyOf(main_, sub_);
  BaseScreenUI::SetShowCoin(currency, enum_CostType::Gold);
  const std::vector<int> next = nextPrices(5);
  const bool none = next.empty() || complete();
  for (Widget& icon : Image_Goods) {
    icon.shown(!none);
    icon.sprite(UIManager::GetSprite_Goods(currency).name);
  }
  Text_OneTry = tr(next.empty() ? "UI.GYEONGMAEK.TRYERROR" : "UI.GyeongMaek.Penetration");
  Text_FiveTry = next.empty() ? Text_OneTry.text() : fmt::format("{}회 {}", next.size(), Text_OneTry.text());
  if (none) {
    for (Widget* price : {&Text_OneGoods, &Text_FiveGoods})
      *price = "-", UIManager::SetTextColor(enum_TextColor::White, *price);
    return;
  }
  const int64_t held = UIManager::GetValueOfPriceType(currency);
  showPrice(Text_OneGoods, next[0], held);
  showPrice(Text_FiveGoods, std::accumulate(next.begin(), next.end(), int64_t(0)), held);
}

void UICon_GyeongMaek::GyeongMaekPercentage() {
  PercenInfo.shown(!PercenInfo.shown());
  drawRates();
}
void UICon_GyeongMaek::drawRates() {  // of the next attempt, or of the last one
  const auto all = pricesOf(main_, sub_);
  if (all.empty()) return PercenInfo.hide();
  const auto& chances = all[std::min(size_t(page().iGyeongMaek_ReinCount), all.size() - 1)]->dic_Percentage;
  Text_OnePercen = percent(chances.get(1));
  Text_TwoPercen = percent(chances.get(2));
  Text_ThreePercen = percent(chances.get(3));
}

// --- attempts
void UICon_GyeongMaek::GyeongMaekFiveTry(int five) {
  if (MainGyeongmaek->busy() || complete()) return;
  const std::vector<int> next = nextPrices(five ? 5 : 1);
  if (next.empty()) {
    toast(tr("UI.Gyeongmaek.ERROR.MSG.2"));
    if (!five) NetworkMain::SendGyeongMaekOpen(0, main_, sub_);  // the server knows best
    return;
  }
  if (UIManager::GetValueOfPriceType(currencyOf(main_, sub_)) < std::accumulate(next.begin(), next.end(), int64_t(0)))
    return toast(tr("SYSTEM.ERROR.NotEnoughGoods"));
  for (size_t i = 0; i < next.size(); ++i) NetworkMain::SendGyeongMaekOpen(0, main_, sub_);
}

void UICon_GyeongMaek::announce(int before, int now) {
  std::string names;
  for (const _TextData_GyeongMaekInfo* node : meridians::nodesOf(main_, sub_)) {
    const auto* reward = node->GyMk_Step > before && node->GyMk_Step <= now ? skill(node->RewardIndex) : nullptr;
    if (reward) names += (names.empty() ? "" : ", ") + reward->Skill_Name;
  }
  if (!names.empty())
    tell({.text = tr("SYSTEM.ATTAIN.REWARD.MSG.1", {{"<REWARD>", names}}), .title = tr("SYSTEM.ATTAIN.REWARD")});
}

// --- the page anew, after two questions
void UICon_GyeongMaek::GyeongMaekReset() {
  if (MainGyeongmaek->busy() || complete()) return;
  const Price* const first = prices().GetBaseTextData_ByMainSubTab(main_, sub_);
  const enum_CostType currency = first ? first->_CostType_GyMkEnchant_Restart_GoodsType() : enum_CostType::Null;
  if (currency == enum_CostType::Null) return toast("해당 경맥은 초기화가 불가능합니다.");
  const std::string name = UIManager::GetName_Goods(currency);
  UIManager::ConfirmWin_Cost(tr("SYSTEM.BASIC.SPEND") + name, first->_i32_GyMkEnchant_Restart_GoodsValue,
                             tr("SYSTEM.BASIC.GET") + name, UIManager::GetValueOfPriceType(currency),
                             Asker(*this).hears([this, main = main_, sub = sub_](bool yes, auto...) {
                               if (yes) askAgain(main, sub);
                             }),
                             tr("UI.Gyeongmaek.CallengeCount"), currency, currency);
}
void UICon_GyeongMaek::askAgain(int main, int sub) {
  ask(*this, tr("UI.Gyeongmaek.RESET.MSG.2", {{"<ITEM>", UIManager::GetName_Goods(currencyOf(main, sub))}}),
      [=] { NetworkMain::SendGyeongMaekOpen(1, main, sub); });
}
