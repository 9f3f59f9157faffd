#include "features/death/older/RestoreUIContainer.h"

#include "core/PlayerState.h"
#include "core/ServerTime.h"
#include "core/TimeTexts.h"
#include "core/Wallet.h"
#include "data/items/TextData_ItemInfo.h"
#include "ui/dialogs/ConfirmManager.h"
#include "ui/dialogs/Questions.h"
#include "ui/dialogs/ResultDialogs.h"
#include "ui/framework/OlderWindows.h"
#include "ui/hud/Shortcuts.h"

using T = RestoreType_New;

namespace {
const auto& lostExp() { return GameMain::dicRestoreExp; }
const auto& lostItems() { return GameMain::dicRestoreItem; }
const char* pictureOf(bool ruby) { return ruby ? "Goods_02" : "Goods_00"; }

State<std::set<uint64_t>> seen = fresh;  // of the lost items

void nothingIsLost() {
  if (!lostExp().empty() || !lostItems().empty()) return;
  GameMain::restore = false;
  BaseScreenUI::SetRestoreBtn();
}
}  // namespace

// --- a row

void ListItem_Restore::SetListItem(const RestoreExpData& lost, bool bRuby) {
  ItemIcon->SetItemIcon(nullptr, ::ItemIcon::Nothing, false);
  ItemIcon->ItemIcon_New::SetDirectly("Icon_ExpRestore", 0, AtlasType::BundleUIAtlas);
  const int rubies = GameMain::freeRestoreExpCnt > 0 ? 0 : lost.iCashCost;
  Set(lost.uUid, returnedText(lost.iLossExp, partOfLevel(lost.iLossExp), bRuby), bRuby, bRuby ? rubies : lost.iCoinCost,
      lost.iLimitTime);
}
void ListItem_Restore::SetListItem(const RestoreItemData& lost) {
  const auto* const row = TextDataHolder::GetTextData_ItemInfo().find(lost.LiveData.index);
  if (!row) return NoneListItem();
  ItemIcon->SetItemIcon(lost.LiveData.index, lost.LiveData.reinforcement, true);
  Set(lost.LiveData.unique, row->strItem_Name, false, lost.iCoinCost, lost.iLimitTime);
}
void ListItem_Restore::Set(uint64_t key, const std::string& name, bool bRuby, int cost, uint32_t end) {
  DataKey = int64_t(key);
  object().control->touchable = true;
  Text_Name = name;
  Image_CostIcon.show();
  Image_CostIcon.sprite(pictureOf(bRuby));
  Text_Cost = grouped(cost);
  countdown(
      Text_Time, end,
      [row = Ref<ListItem_Restore>(this)] {
        if (!row) return;
        auto& list = above<RestoreUIContainer>(*row);
        if (list.chosen() == uint64_t(row->DataKey)) list.choose(0);
        row->NoneListItem();
        list.showLosses();
      },
      timeLeftText);
}
void ListItem_Restore::NoneListItem() {
  stopCountdown(Text_Time);
  DataKey = 0;
  object().control->touchable = false;
  ItemIcon->SetItemIcon(nullptr, ::ItemIcon::Nothing, false);
  for (Widget* text : {&Text_Name, &Text_Time, &Text_Cost}) *text = "";
  Image_CostIcon.hide();
}
void ListItem_Restore::ClickRestoreItem() {
  if (DataKey) above<RestoreUIContainer>(*this).choose(uint64_t(DataKey));
}

// --- the window

void RestoreUIContainer::onBuilt() {
  Image_Badge_RestoreItemTab_Icon = older::badge(Text_Tab[size_t(T::ITEM)].object());
}
bool RestoreUIContainer::newItems() {
  return std::any_of(lostItems().begin(), lostItems().end(), [](const auto& one) { return !seen.contains(one.first); });
}
void RestoreUIContainer::fill() {
  nothingIsLost();
  if (!lostExp().empty()) bRuby = true;
  ClickTabBtn(lostExp().empty() && !lostItems().empty() ? T::ITEM : T::EXP);
}
void RestoreUIContainer::ReceiveRestoreList() {
  const uint64_t before = ClickedKey;
  ClickTabBtn(lostExp().empty() && !lostItems().empty() ? T::ITEM : tab_);
  for (const auto& row : ListItem_Restore)
    if (before != 0 && uint64_t(row->DataKey) == before) choose(before);
}
void RestoreUIContainer::Close() {
  nothingIsLost();
  UICon::Close();
}
bool RestoreUIContainer::isFree() const { return tab_ == T::EXP && bRuby && GameMain::freeRestoreExpCnt > 0; }

void RestoreUIContainer::ClickTabBtn(T tab) {
  if (!tabs_.pick(int(tab))) return;
  tab_ = tab;
  const bool exp = tab == T::EXP;
  if (!exp) bRuby = false;
  size_t Arr = 0;
  if (exp)
    for (const auto& [key, lost] : lostExp())
      if (Arr < ListItem_Restore.size()) ListItem_Restore[Arr++].SetListItem(lost, bRuby);
  if (!exp)
    for (const auto& [key, lost] : lostItems()) {
      seen.insert(key);
      if (Arr < ListItem_Restore.size()) ListItem_Restore[Arr++].SetListItem(lost);
    }
  while (Arr < ListItem_Restore.size()) ListItem_Restore[Arr++].NoneListItem();
  showLosses();
  Image_Badge_RestoreItemTab_Icon->setActive(newItems());
  usable(Button_Type1_CChange, exp);
  Text_Restore = isFree() ? fmt::format("무료복구({})", int(GameMain::freeRestoreExpCnt)) : "복구";
  choose(0);
}
void RestoreUIContainer::showLosses() {
  const bool any =
      std::any_of(ListItem_Restore.begin(), ListItem_Restore.end(), [](const auto& row) { return row->DataKey != 0; });
  Losses.shown(any);
  Obj_NoLosses.shown(!any);
}
void RestoreUIContainer::ClickCostChange() {
  if (tab_ != T::EXP) return;
  bRuby = !bRuby;
  ClickTabBtn(T::EXP);
}
void RestoreUIContainer::choose(uint64_t key) {
  ClickedKey = key;
  usable(Button_Restore, key != 0);
  for (const auto& row : ListItem_Restore) row->mark(key != 0 && uint64_t(row->DataKey) == key);
  SetCost();
}
void RestoreUIContainer::SetCost() {
  Image_CostCon.sprite(pictureOf(bRuby));
  Text_Cost = "-";
  for (const auto& row : ListItem_Restore)
    if (ClickedKey != 0 && uint64_t(row->DataKey) == ClickedKey) Text_Cost = row->Text_Cost;
}

void RestoreUIContainer::ClickRestore() {
  const bool exp = tab_ == T::EXP;
  const auto* const lostPart = exp ? lostExp().find(uint32_t(ClickedKey)) : nullptr;
  const auto* const lostItem = exp ? nullptr : lostItems().find(ClickedKey);
  if (!lostPart && !lostItem) return;
  const auto answer = Asker(*this).hears([exp, key = ClickedKey, ruby = bRuby](bool bConfirm) {
    if (bConfirm) exp ? NetworkMain::RestoreExp(uint32_t(key), ruby) : NetworkMain::RestoreItem(key, ruby);
  });
  auto& question = olderDialog<ConfirmManager>();
  if (isFree()) return question.SetConfirm(1, "경험치를 무료복구하시겠습니까?", answer, "경험치 복구");
  if (bRuby)
    return question.SetConfirm_Cost(1, "경험치 복구비용", lostPart->iCashCost, GameMain::rubies, answer, "경험치 복구",
                                    "보유 다이아", CostType::Dia);
  question.SetConfirm_Cost(1, exp ? "경험치 복구비용" : "아이템 복구비용",
                           exp ? lostPart->iCoinCost : lostItem->iCoinCost, GameMain::money, answer,
                           exp ? "경험치 복구" : "아이템 복구", "보유 엽전", CostType::Coin);
}
