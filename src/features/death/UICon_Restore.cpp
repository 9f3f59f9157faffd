#include "features/death/UICon_Restore.h"

#include "core/Items.h"
#include "core/Jobs.h"
#include "core/PlayerState.h"
#include "core/ServerTime.h"
#include "core/TimeTexts.h"
#include "core/Wallet.h"
#include "data/items/TextData_ItemInfo.h"
#include "ui/Helpers.h"
#include "ui/dialogs/Openers.h"
#include "ui/dialogs/Questions.h"
#include "ui/items/ItemTexts.h"

SCREEN(UICon_Restore, UICon_Restore, Small, UIMiddle, 0)

using T = RestoreType_New;

namespace {
const auto& lostExp() { return GameMain::dicRestoreExp; }
const auto& lostItems() { return GameMain::dicRestoreItem; }

uint32_t endOf(const RestoreItemData& lost) {
  const auto* row = TextDataHolder::GetTextData_ItemInfo().find(lost.LiveData.index);
  return row && row->iItem_UsageType != 0 ? lost.dwItemLimitSecond : lost.iLimitTime;
}
bool inTime(uint32_t end) { return end > GameMain::GetTImestampNowRealTime(); }
}  // namespace

// --- a row

void ListItem_Restore_New::SetItem(const RestoreItemData& lost, bool ruby) {
  ItemIcon->SetItemIcon(lost.LiveData);
  Text_TypeName = tr("SYSTEM.BASIC.Equipment");
  ui::nameItem(*ItemIcon, Text_Name);
  showCost(ruby ? lost.iCashCost : lost.iCoinCost, ruby);
  runs(endOf(lost));
}
void ListItem_Restore_New::SetExp(const RestoreExpData& lost, bool ruby) {
  const bool free = expComesBackFree();
  ItemIcon->SetDirectly("Icon_ExpRestore", 0, AtlasType::BundleUIAtlas);
  const int type = lost.iLossExpType;  // 0: of his level
  Text_TypeName = StatType_4725_Manager::GetStatKey(type <= 3 ? StatType4725K(type) : StatType4725K::Whepone, false);
  Text_Name = returnedText(lost.iLossExp, type == 0 ? partOfLevel(lost.iLossExp) : 0, ruby || free);
  Text_Name.textColor(colors::white);
  showCost(ruby ? lost.iCashCost : lost.iCoinCost, ruby);
  Image_CostIcon.shown(!free);
  if (free) Text_Cost = UIManager::RichTextColor(enum_TextColor::Yellow, tr("UI.RESTORE.FreeRestore.MSG_2"));
  runs(lost.iLimitTime);
}
void ListItem_Restore_New::showCost(int cost, bool ruby) {
  Image_CostIcon.sprite(ruby ? "Goods_02" : "Goods_00");
  Image_CostIcon.show();
  Text_Cost = grouped(cost);
  UIManager::SetTextColor(enum_TextColor::Gray, Text_Cost);
}
void ListItem_Restore_New::runs(uint32_t end) {
  countdown(
      Text_Time, end,
      [row = Ref<ListItem_Restore_New>(this)] {
        if (row) above<UICon_Restore>(*row).draw();
      },
      timeLeftText);
}
void ListItem_Restore_New::ClickRestoreItem() { above<UICon_Restore>(*this).choose(uint64_t(DataKey)); }

// --- the screen

void UICon_Restore::fill() {
  UIManager::closeSideWindows(enum_UICon::UICon_Restore);
  ReceiveRestoreList();  // as far as it is known
  NetworkMain::GetRestoreData();
}
void UICon_Restore::ReceiveRestoreList() {
  if (lostItems().empty()) return ClickTabBtn(T::EXP);
  ClickTabBtn(lostExp().empty() ? T::ITEM : asked_);
}
void UICon_Restore::ClickTabBtn(T tab) {
  tab_ = tab;
  chosen_.reset();
  draw();
}
void UICon_Restore::Toggle_CostChange(int coins) {
  bRuby = coins == 0;
  draw();
}
void UICon_Restore::choose(uint64_t key) {
  chosen_ = key;
  draw();
}

void UICon_Restore::draw() {
  const size_t shown = drawRows();
  _Obj_NoneList.shown(shown == 0);
  usable(Button_Restore, chosen_.has_value());
  drawTabs();
  drawCost();
}

size_t UICon_Restore::drawRows() {
  auto& rows = tab_ == T::ITEM ? list_RestoreITEM : list_RestoreEXP;
  size_t shown = 0;
  const auto next = [&](uint64_t key) -> ListItem_Restore_New& {
    ListItem_Restore_New& row = rows[shown++];
    row.DataKey = int64_t(key);
    row.object().show();
    return row;
  };
  if (tab_ == T::ITEM) {
    for (const auto& [key, lost] : lostItems())
      if (inTime(endOf(lost)) && shown < rows.size() &&
          TextDataHolder::GetTextData_ItemInfo().find(lost.LiveData.index))
        next(key).SetItem(lost, bRuby);
  } else {
    for (const auto& [key, lost] : lostExp())
      if (inTime(lost.iLimitTime) && shown < rows.size()) next(key).SetExp(lost, bRuby);
  }
  for (size_t i = shown; i < rows.size(); ++i) {
    stopCountdown(rows[i].Text_Time);
    rows[i].object().hide();
  }

  size_t chosen = 0;  // the first one, where it is gone
  for (size_t i = 0; i < shown; ++i)
    if (chosen_ == uint64_t(rows[i].DataKey)) chosen = i;
  chosen_ = shown ? std::optional(uint64_t(rows[chosen].DataKey)) : std::nullopt;
  for (size_t i = 0; i < shown; ++i) rows[i].mark(i == chosen);
  return shown;
}

void UICon_Restore::drawTabs() {
  const auto name = [&](Widget& tab, const char* key, size_t count, T its) {
    tab = fmt::format("{} {} / {}", tr(key), count, list_RestoreEXP.size());
    UIManager::SetTextColor(tab_ == its ? enum_TextColor::Yellow : enum_TextColor::Gray, tab);
  };
  name(Text_ExpCnt, "UI.CHARINFO.EXP", lostExp().size(), T::EXP);
  name(Text_ItemCnt, "SYSTEM.BASIC.Item", lostItems().size(), T::ITEM);
  for (size_t i = 0; i < 2; ++i) {
    Image_Tab[i].shown(i == size_t(tab_));
    list_tabSelected[i].shown(i == size_t(tab_));
  }
}

void UICon_Restore::drawCost() {
  const bool items = tab_ == T::ITEM, free = !items && expComesBackFree();
  Toggle_Silver.shown(!free);
  Toggle_Goods.shown(!free);
  Text_LessForCoins.shown(!items && !free);
  Toggle_Silver.setQuietly(bRuby ? 1.f : 0.f);
  Toggle_Goods.setQuietly(bRuby ? 0.f : 1.f);
  Text_Restore = tr(free ? "UI.RESTORE.FreeRestore.MSG_2" : "UI.RESTORE.FreeRestore.MSG_3");
  const int own = std::max<int>(GameMain::freeRestoreExpCnt, 0), added = GameMain::chargeFreeRestoreExpCnt;
  std::string left = tr("UI.RESTORE.FreeRestore.MSG_1") + (added > 0 ? " " : "") + std::to_string(own) +
                     tr("UI.RESTORE.FreeRestore.MSG_4");
  if (added > 0) left += replaced(tr("UI.RESTORE.FreeRestore.MSG_5"), "N", std::to_string(added));
  Text_FreeRestoreCnt = items ? "" : left;
}

// --- getting it back

void UICon_Restore::ClickRestore() {
  if (!chosen_) return toast(tr("UI.RESTORE.ERROR.MSG.1"));
  const uint64_t key = *chosen_;
  const bool ruby = bRuby;
  const auto pay = [&](int cost, const char* label, const char* title, std::function<void()> yes) {
    const auto answer = Asker(*this).hears([yes](bool confirmed) {
      if (confirmed) yes();
    });
    const enum_CostType money = ruby ? enum_CostType::Gold : enum_CostType::Coin;
    UIManager::ConfirmWin_Cost(tr(label), cost, ruby ? "보유 다이야" : tr("UI.BASIC.CURCOIN"),
                               UIManager::GetValueOfPriceType(money), answer, tr(title), money, money);
  };
  asked_ = tab_;
  if (tab_ == T::ITEM) {
    const RestoreItemData* const lost = lostItems().find(key);
    if (!lost) return;
    if (int(GameMain::inventoryItems_New.size()) >= GameMain::inventoryCnt) return toast(tr("UI.Mail.System.Lacklist"));
    return pay(ruby ? lost->iCashCost : lost->iCoinCost, "UI.RESTORE.FreeRestore.Item.Cost", "UI.RESTORE.Restore.Item",
               [=] { NetworkMain::RestoreItem(key, ruby); });
  }
  const RestoreExpData* const lost = lostExp().find(uint32_t(key));
  if (!lost) return;
  if (expComesBackFree())
    return ask(*this, {.text = tr("UI.RESTORE.CHECK_MSG.2"), .title = tr("UI.RESTORE.Restore.Exp")},
               [=] { NetworkMain::RestoreExp(uint32_t(key), true); });
  pay(ruby ? lost->iCashCost : lost->iCoinCost, "UI.RESTORE.FreeRestore.Exp.Cost", "UI.RESTORE.Restore.Exp",
      [=] { NetworkMain::RestoreExp(uint32_t(key), ruby); });
}
