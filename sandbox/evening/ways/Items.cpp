// What he does with his things: betters them, makes, buys, stores and uses them.
#include "core/Items.h"
#include "core/Player.h"
#include "core/PlayerState.h"
#include "data/items/ItemEnums.h"
#include "engine/ui/Control.h"
#include "sandbox/evening/ways/Ways.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/Growth.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/enum_UICon.h"

namespace {
using ways::called, ways::open, ways::Way;

// Taps one of each again and again; what isn't there he does without.
void work(Evening& his, int times, const std::vector<const char*>& all) {
  for (; times > 0; --times)
    for (const char* names : all)
      if (const std::vector<Control*> there = called(names); !there.empty() && his.happens(80)) {
        his.press(*there[size_t(his.below(int(there.size())))]);
        his.rest(his.between(0.2f, 1));
      }
}
void give(Evening& his, const std::vector<int>& items, int count) {
  for (const int item : items) his.order(fmt::format("아이템 {} {}", item, count));
}

// A bag of things on all levels, some of them with sockets, and all that betters them.
void smith(Evening& his) {
  static constexpr int tabs[] = {0, 0, 1, 1, 3, 4, 10, 12};
  his.order("돈 5000000");
  give(his, {101, 131, 201, 202, 213, 216, 241}, 2);
  give(his, {501, 502, 503, 504, 506, 507, 510, 511, 512, 531, 532, 533}, 40);
  ways::arrange(his, [&](sandbox::Player& him) {
    for (sandbox::Item& one : him.me().bag) {
      if (sandbox::itemKind(one.index)->use != 0) continue;
      one.reinforcement = his.below(10);
      one.sockets = his.below(4);
      one.quality = 1 + his.below(5);
      tellItem(him, one, false);
    }
    tellStats(him);  // he wears some of them
  });
  open(his, enum_UICon::UICon_Upgrade, {});
  his.rest(1);
  work(his, 1, {fmt::format("ClickMainTap:{}", his.oneOf(tabs)).c_str()});
  work(his, 6 + his.below(10),
       {"ClickListItem ClickSelectItem", "ClickListItem ClickWantSequence ClickCurSlot ClickPhase ClickProtectedCheck",
        "_ListItem_EnchantMaterial MiniInvenOpen OptionSave SaveIndex ClickOptionTradeButton ClickTapInventory "
        "ClickEffSkip",
        "RightBtn ClickSelectItem", "ClickFuntionButton ClickFuntion ChangeRequest_Array",
        "RightBtn ClickConfirm ClickConfirmation"});
}

void workshop(Evening& his) {
  his.order("돈 1000000");
  give(his, {601, 602, 603, 604, 605, 606, 607, 610, 611, 801}, 100);
  give(his, {101, 102, 103, 104, 107}, 3);
  UIManager::UIOpen(enum_UICon::UICon_Make, his.below(2));
  his.rest(1);
  for (int pieces = 2 + his.below(4); pieces > 0; --pieces) {
    work(his, 1,
         {"ClickMainTab", "ClickItem", "ClickItem", "ClickMakeIcon Plus Minus Min", "TempMaterialSave",
          "ClickSelectItem"});
    work(his, 1, {"Before"});
    his.rest(his.between(0, 5));
    work(his, 1, {"DelayEndCall ClickMakeCancel"});
    his.rest(2);
  }
}

void trader(Evening& his) {
  static constexpr int traders[] = {2, 3, 38};
  his.order("돈 1000000");
  UIManager::UIOpen_Store(0, his.oneOf(traders));
  his.rest(1);
  work(his, 6 + his.below(6),
       {"ClickListItem ClickShotListItem ClickInvenMainTab", "ClickListItem ClickShotListItem ClickButton",
        "ClickPlus_Fix ClickMax ClickConfirm", "ClickConfirm", "BuyOrSell ClickAllSellMode ClickItem", "RightBtn"});
}

void storage(Evening& his) {
  constexpr int keeper = 4;
  for (int kinds = 4; kinds > 0; --kinds) his.order(fmt::format("아이템 {} {}", 301 + his.below(3), 1 + his.below(30)));
  UIManager::UIOpen_Storage(keeper);
  his.rest(1);
  work(his, 6 + his.below(6),
       {"ClickListItem", "ClickListItem ClickButton ClickInvenMainTab", "ClickMax ClickConfirm", "ClickConfirm",
        "Click_StorageSort Click_SlotAdd", "NpcShopDealListItem0 NpcShopDealListItem1 ClickPlus ClickBuySlotAdd",
        "ClickStorageProcess ClickAutoInput ClickAllStorageMode ClickAllInvenMode ClickItem", "RightBtn"});
}

// Whatever can be used, and much to throw away or to take apart.
void unpack(Evening& his) {
  static constexpr int usable[] = {304, 311, 312, 313, 321, 322, 401, 403, 406, 407, 408, 409, 410,   416, 701,
                                   702, 703, 704, 716, 717, 721, 722, 723, 801, 802, 811, 541, 14009, 1151};
  if (his.happens(50)) his.order("가방초기화");
  for (int kinds = 8; kinds > 0; --kinds) give(his, {his.oneOf(usable)}, 1 + his.below(4));
  open(his, enum_UICon::UICon_Inven, {});
  his.rest(1);
  work(his, 8 + his.below(8),
       {"ClickListItem", "ClickButton ClickLockItem", "ClickMax ClickListItem ClickItem ClickDetailOpen",
        "ClickConfirm", "RightBtn", "ClickMainTab ClickDelete ClickScrap SortClick ClickKind ClickGrade"});
}

// He uses them at once, one after another, some of them again; some let him choose.
void uses(Evening& his) {
  static constexpr int usable[] = {702, 312, 311, 401, 402, 403, 406, 407, 407, 408, 409,  410,
                                   416, 441, 441, 451, 702, 721, 722, 801, 811, 811, 14009};
  for (const char* const words : {"레벨 100", "가방초기화", "다이아 10000"}) his.order(words);
  for (const int item : usable) {
    if (his.happens(20)) continue;
    give(his, {item}, 3);
    his.rest(0.5);
    if (const uint64_t its = GameMain::GetItemUnique(item)) GameMain::EquipAndUse(its);
    his.rest(0.5);
    work(his, 1, {"ClickListItem", "ClickConfirm", "RightBtn"});
  }
}

// What he has thrown away comes back for a coupon.
void coupon(Evening& his) {
  const bool forJewels = his.happens(30);
  give(his, forJewels ? std::vector{211, 212, 213, 214} : std::vector{101, 201, 202, 203}, 2);
  his.order("가방초기화");
  his.rest(0.5);
  give(his, {forJewels ? 712 : 711}, 2);
  his.rest(0.5);
  GameMain::EquipAndUse(GameMain::GetItemUnique(forJewels ? 712 : 711));
  his.rest(1);
  work(his, 2, {"RightBtn"});
  work(his, 3, {"ClickItem ClickSubTab", "ClickItem ClickNext ClickPrev", "Confirm_Restore", "RightBtn"});
}

const Way whereTo[] = {{"a smith", smith, 3},    {"a workshop", workshop, 2}, {"a trader", trader, 3},
                       {"a storage", storage},   {"his things", unpack, 2},   {"a coupon", coupon},
                       {"what he can use", uses}};
}  // namespace
