#include "features/companions/older/SinSungContainer.h"

#include "core/Beasts.h"
#include "core/Items.h"
#include "core/Wallet.h"
#include "data/companions/TextData_SinSeongInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/scene/Follow.h"
#include "features/companions/Companions.h"
#include "features/companions/older/SinSuUIContainer.h"
#include "net/Handler.h"
#include "net/packets/Beasts.h"
#include "ui/dialogs/Questions.h"
#include "ui/framework/OlderWindows.h"

namespace {
constexpr int takes = 1, givesUp = 3;  // the new traits

SinSungContainer* panel() {
  SinSuUIContainer* screen = older::shown<SinSuUIContainer>();
  return screen && screen->SinSungContainer->activeSelf() ? screen->SinSungContainer.get() : nullptr;
}
const net::After onRoll(+[](const SP_SinSung_Buyeo& roll) {
  if (SinSungContainer* open = panel(); open && roll.iResult == 0 && roll.iSinsuIndex == open->OpenSinSuID)
    open->SinSungBuyeoResult({roll.dwSinsungInfo.begin(), roll.dwSinsungInfo.end()});
});
const net::After onChoice(+[](const SP_Apply_SinSung_Buyeo& answer) {
  if (SinSungContainer* open = panel(); open && answer.iResult == 0) open->SinSungBuyeoApplyResult(answer.iConfirm);
});

const _TextData_SinSeongInfo* traitsOf(const GameMain::Owned& item) {
  return item ? TextDataHolder::GetTextData_SinSeongInfo().m_dicTextData_SinSeongInfo.find(item.item->index) : nullptr;
}
std::string inBrackets(const std::string& explanation) {
  const size_t from = explanation.find('('), to = from == explanation.npos ? from : explanation.find(')', from);
  return to == explanation.npos ? "-" : explanation.substr(from + 1, to - from - 1);
}
void playAgain(Widget& effect) {
  effect.hide();
  effect.show();
}
}  // namespace

void ListItem_BuyeoItem::ClickListItem() { above<SinSungContainer>(*this).ClickBuyeoItem(uint64_t(DataKey)); }

void SinSung_Stat::SetStat(int stat, int value) {
  object().hide();
  if (stat == 0) return;
  const std::string line = older::statLine(stat, value);
  const size_t plus = line.rfind('+');
  Text_Stat = line.substr(0, plus);
  Text_Var = line.substr(plus);
  Cover.show();
  object().show();
}

void SinSungContainer::onBuilt() {
  follow(*this, GameMain::purseChanged, [this] { SetBuyeoItem(BuyeoItemUnique); });
  ListItem_BuyeoItem.fill([this](::ListItem_BuyeoItem& row, int i) {
    row.DataKey = int64_t(items_[size_t(i)]);
    row.ItemIcon->SetItemIcon(GameMain::owned(items_[size_t(i)]).item, 0, false);
  });
}
void SinSungContainer::Open(int sinsuID, uint64_t itemUnique) {
  const auto beast = older::beasts().card(sinsuID);
  OpenSinSuID = sinsuID;
  if (!beast || older::beasts().held(sinsuID) < 1) return Close();
  if (!activeSelf()) Open();
  Text_Title = colored(*beast) + " " + tr("UI.SINSU.SINSUNG_OPEN");
  SinSuIcon->SetIcon(sinsuID);
  for (Widget* one : {&Image_EffAlpha_Before, &Image_EffAlpha_After, &TestContainer}) one->hide();
  showTraits();
  offerChoice(false);
  BuyeoItemUnique = itemUnique;
  ItemUpdate();
}
void SinSungContainer::Close() {
  const bool wasShown = activeSelf();
  PopUp::Close();
  if (wasShown) above<SinSuUIContainer>(*this).ShowBeast(OpenSinSuID);
}
void SinSungContainer::showTraits() {
  const SinSuData its = GameMain::dicSinSu_HoldData.get(OpenSinSuID);
  size_t row = 0;
  for (const auto& [stat, value] : its.dic_SinSungStat)
    if (row < traits) SinSung_Stat_Before[row++].SetStat(stat, value);
  Text_NoTraits.shown(row == 0);
  while (row < traits) SinSung_Stat_Before[row++].SetStat(0, 0);
}
void SinSungContainer::offerChoice(bool waits) {
  bSinSungState = waits;
  usable(Button_Type1_Cancel, waits);
  usable(Button_Type1_Confirm, waits);
  if (!waits)
    for (const auto& row : SinSung_Stat_After) row->SetStat(0, 0);
}

// --- the item

void SinSungContainer::ItemUpdate() {
  items_.clear();
  for (const auto& [unique, item] : GameMain::inventoryItems_New)
    if (traitsOf(GameMain::owned(unique))) items_.push_back(unique);
  ListItem_BuyeoItem.keep(items_.size());
  Obj_NoneList.shown(items_.empty());
  ListItem_BuyeoItem.refresh();
  SetBuyeoItem(BuyeoItemUnique);
}
void SinSungContainer::SetBuyeoItem(uint64_t unique) {
  const GameMain::Owned item = GameMain::owned(unique);
  const _TextData_SinSeongInfo* row = traitsOf(item);
  BuyeoItemUnique = row ? unique : 0;
  ListItem_BuyeoItem.choose(row ? std::optional(int64_t(unique)) : std::nullopt);
  Image_NotRegist_Item.shown(!row);
  BuyeoItemIcon->object().setActive(row);
  if (row) BuyeoItemIcon->SetItemIcon(item.item, 0, false);
  Text_BuyeoItemName = row ? item.row->GetName(false) : "-";
  Text_Max = row ? inBrackets(item.row->strItem_Explain) : "-";
  constexpr int inGold = 1;
  const auto currency = row && row->iCostType == inGold ? enum_CostType::Gold : enum_CostType::Coin;
  const int64_t mine = UIManager::GetValueOfPriceType(currency);
  Image_Cost.sprite(UIManager::GetCostIconStr(currency));
  Text_My = grouped(mine);
  const bool canPay = showPrice(Text_Cost, row ? row->iCost : 0, mine);
  usable(Button_Type1_SinSungBuyeo, row && canPay && item.item->itemLock == ItemLock::UnLock);
}
void SinSungContainer::ClickBuyeoItem(uint64_t unique) { SetBuyeoItem(unique); }
void SinSungContainer::ClickBuyeoItemIcon() {
  if (bSinSungState) return toast(tr("UI.SINSUNG.ENCHANT_SINSU_ERROR"));
  Open(OpenSinSuID, 0);
}

// --- new traits

void SinSungContainer::ClickSinSungBuyeo() {
  constexpr int nothingLocked = 0;
  if (bSinSungState) return toast(tr("UI.SINSUNG.ENCHANT_SINSU_ERROR"));
  if (BuyeoItemUnique != 0)
    NetworkMain::SinSung_Enchant(companions::ofBeasts, OpenSinSuID, BuyeoItemUnique, nothingLocked);
}
void SinSungContainer::SinSungBuyeoResult(Words sinsungInfo) {
  ItemUpdate();
  offerChoice(true);
  playAgain(Image_EffAlpha_After);
  showWords(SinSung_Stat_After, sinsungInfo);
}
void SinSungContainer::showWords(Children<SinSung_Stat>& rows, Words words) {
  for (size_t i = 0; i < rows.size(); ++i) {
    const uint32_t word = i < words.size() ? words[i] : 0;
    rows[i].SetStat(int(word & 0xFFFF), int(word >> 16));
  }
}
void SinSungContainer::SinSungBuyeoApplyResult(int iConfirm) {
  offerChoice(false);
  if (older::beasts().held(OpenSinSuID) < 1) return Close();
  showTraits();
  if (iConfirm == takes) playAgain(Image_EffAlpha_Before);
}

void SinSungContainer::decide(const char* question, int answer, bool leaves) {
  ask(*this, tr(question), [this, answer, leaves] {
    NetworkMain::Apply_SinSung_Buyeo(answer, companions::ofBeasts);
    if (leaves) Close();
  });
}
void SinSungContainer::ClickClose() {
  bSinSungState ? decide("UI.SINSUNG.ENCHANT_SINSU_CLOSE", givesUp, true) : Close();
}
void SinSungContainer::ClickCancel() { decide("UI.SINSUNG.ENCHANT_SINSU_CANCEL", givesUp, false); }
void SinSungContainer::ClickConfirm() { decide("UI.SINSUNG.ENCHANT_SINSU_CONFIRM", takes, false); }

// --- for developers

namespace {
constexpr uint32_t sample[] = {85 | 17u << 16, 76 | 29u << 16, 60 | 5u << 16, 77 | 24u << 16};
}  // namespace
void SinSungContainer::SinSungBuyeoTest() { SinSungBuyeoResult(sample); }
void SinSungContainer::SinSungBuyeoApplyTest() {
  offerChoice(false);
  showWords(SinSung_Stat_Before, sample);
  playAgain(Image_EffAlpha_Before);
}
