#include "features/upgrade/older/ItemUpgradeUIContainer.h"

#include "core/Party.h"
#include "core/PlayerState.h"
#include "core/Wallet.h"
#include "core/WordParticles.h"
#include "data/items/TextData_ItemEnchantInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/ui/Taps.h"
#include "features/inventory/older/EquipStatUIContainer.h"
#include "features/inventory/older/InvenUIContainer.h"
#include "features/upgrade/UpgradeMessages.h"
#include "net/session/Notices.h"
#include "ui/badges/ItemBadges.h"
#include "ui/framework/OlderWindows.h"
#include "ui/services/SimpleAlarmManager.h"

using enum MainItemIndex;

namespace {
constexpr int lastSkipped = 4;  // the last level whose attempts can be skipped
}

std::string older::resultText(int result, int before, int level) {
  using namespace EnchantResult;
  switch (result) {
    case Success: return before < level ? "강화에 성공하였습니다." : "저주강화에 성공하였습니다.";
    case Lowered: return withParticles(fmt::format("강화에 실패하여 강화수치가 {}(으)로 하락하였습니다.", level));
    case Reset:
    case Protected: return "강화에 실패하여 강화수치가 초기화되었습니다.";
    case Destroyed: return "강화에 실패하여 아이템이 파괴되었습니다.";
    default: return "강화에 실패하였습니다.";
  }
}

// --- the item

bool ItemUpgradeUIContainer::takes(const GameMain::Owned& item) const {
  if (item.row->iItem_EquipType != int(enum_Item_EquipType::Equip) || item.row->iItem_SafeUpgrade < 0) return false;
  const int level = item.item->reinforcement;
  const bool cash = older::isCash(item);
  return State == DOWNGRADE ? !cash && level > 0 : level < older::highestStep(cash);
}
void ItemUpgradeUIContainer::Open(uint64_t keyUnique, bool bHold, bool bUpgrade) {
  const GameMain::Owned item = GameMain::owned(keyUnique);
  if (!item) {
    Log::error("ItemUpgradeUI Error : 없는 아이템을 열었다?..");
    return Close();
  }
  if (!bHold) {
    charm_ = false;
    material_ = None;
  }
  State = !bUpgrade || (bHold && State == DOWNGRADE) ? DOWNGRADE : UPGRADE;
  if (!takes(item)) {
    Log::error("ItemUpgradeUI Error : 잘못된 아이템을 열었다.");
    return Close();
  }
  UpgradeItemUnique = keyUnique;
  chooseUsual();
  activeSelf() ? draw() : Open();
}
void ItemUpgradeUIContainer::Close() {
  if (ItemUpgradeTry->activeSelf()) ItemUpgradeTry->hide();
  UICon::Close();
  State = UPGRADE;
  UpgradeItemUnique = 0;
  if (auto* bag = older::shown<InvenUIContainer>()) bag->DeSelect();
  if (auto* worn = older::shown<EquipStatUIContainer>()) worn->EquipContainer->DeSelect();
  BadgeManager_New::SetDogamRegisterable_Item();
}
void ItemUpgradeUIContainer::leave() {
  if (!ItemUpgradeTry->activeSelf()) return Close();
  if (ItemUpgradeTry->Button_Confirm.shown()) ItemUpgradeTry->ButtonClick();
}
void ItemUpgradeUIContainer::OnItemsChanged() {
  if (ItemUpgradeTry->activeSelf()) return;
  if (!item()) return Close();
  if (material_ != None) chooseUsual();
  draw();
}
void ItemUpgradeUIContainer::goOn() {
  const GameMain::Owned same = item();
  if (!same || !takes(same) || same.item->reinforcement >= upgrades::highest) return Close();
  Open(UpgradeItemUnique, true, true);
}

// --- the stones and the charm

// What was chosen before stays as long as he has some.
void ItemUpgradeUIContainer::chooseUsual() {
  if (State == DOWNGRADE)
    material_ = DownHyuncheol;
  else if (older::isCash(item()))
    material_ = CheongGangseog;
  else if ((material_ != Hyuncheol && material_ != JinHyuncheol) || !hasMaterial())
    material_ = older::held(Hyuncheol) ? Hyuncheol : older::held(JinHyuncheol) ? JinHyuncheol : None;
  charm_ = charm_ && charmFits();
}
bool ItemUpgradeUIContainer::charmFits() const {
  const GameMain::Owned its = item();
  return its && older::held(LuckyCharm) && State == UPGRADE && !older::isCash(its) &&
         its.item->reinforcement <= std::min(upgrades::lastCharmed, int(GameMain::UseLuckyCharm));
}
void ItemUpgradeUIContainer::ClickMaterialObj(int type) {
  const MainItemIndex what = older::usualMaterials[size_t(type)];
  if (what == LuckyCharm)
    charm_ = !charm_ && charmFits();
  else if (older::held(what))
    material_ = material_ == what ? None : what;
  draw();
}

// --- what it shows

void ItemUpgradeUIContainer::draw() {
  const GameMain::Owned its = item();
  if (!its) return;
  const int level = its.item->reinforcement;
  if (State == UPGRADE && level > lastSkipped) skips_ = false;
  ItemIcon->SetItemIcon(its.item, ItemIcon::Nothing, false);
  Text_Title = (level > 0 ? fmt::format("+{} ", level) : "") + its.row->strItem_Name;
  Text_Title.textColor(items().GetItemColor(its.row->iItem_ItemRank, false));
  EffSkip_CheckMark.shown(skips_);
  drawMaterials();
  drawSteps();

  const auto* step = older::nextStep(its, material_);
  Text_Coin_My = grouped(GameMain::money);
  const bool pays = showPrice(Text_Coin_Need, step ? step->iEnchant_Cost : 0, GameMain::money);
  usable(Button_UpgradeStart, step && pays && hasMaterial());
}
void ItemUpgradeUIContainer::drawMaterials() {
  const bool cash = older::isCash(item()), ordinary = State == UPGRADE && !cash;
  const auto show = [this](MaterialSlot& slot, MainItemIndex what, bool here) {
    const bool can = what == LuckyCharm ? charmFits() : bool(older::held(what));
    const bool chosen = what == LuckyCharm ? charm_ : what == material_;
    slot.setActive(here);
    slot.show(what, !can ? MaterialSlot::Closed : chosen ? MaterialSlot::Chosen : MaterialSlot::Ready);
  };
  for (size_t i = 0; i < MaterialContainer.size(); ++i) show(MaterialContainer[i], older::usualMaterials[i], ordinary);
  show(*MaterialContainer_Cash, CheongGangseog, State == UPGRADE && cash);
  show(*MaterialContainer_Down, DownHyuncheol, State == DOWNGRADE);
}
// What becomes of the item: beside the usual step the one that a better stone can bring.
void ItemUpgradeUIContainer::drawSteps() {
  const GameMain::Owned its = item();
  const int level = its.item->reinforcement, by = State == DOWNGRADE ? -1 : 1;
  const auto show = [&](const StatInfoList& rows, int after) {
    rows[0].show(fmt::format("강화단계 +{}", level), fmt::format("+{}", after));
    older::showStats(rows, 1, *its.item, level, after, false);
  };
  Text_Info1Title = State == DOWNGRADE ? "저주 강화" : "일반 강화";
  show(StatInfoListItem, level + by);
  const bool cash = older::isCash(its), two = State == UPGRADE && !cash && level + 2 <= older::highestStep(cash);
  Info2Container.shown(!cash);
  ScrollRect_Info2.shown(two);
  Text_Max.shown(!two);
  if (two) show(StatInfoListItem2, level + 2);
  Text_Explain = explanation();
}
std::string ItemUpgradeUIContainer::explanation() const {
  const GameMain::Owned its = item();
  const auto* const step = older::nextStep(its, material_ == None ? Hyuncheol : material_);
  if (!step) return {};
  if (State == UPGRADE) return brokenLines(step->StrUpgradeMsg);
  return fmt::format(
      "악령이 깃든 강화서는 장비 강화단계를 한 단계 낮춥니다.\n 해당 아이템은 사용시 {:g}%확률로 성공하게 됩니다.",
      double(step->iEnchant_Per_Up) * 100 / step->certain);
}

// --- the attempt

void ItemUpgradeUIContainer::ClickEffSkip() {
  const GameMain::Owned its = item();
  if (!its) return;
  if (State == UPGRADE && its.item->reinforcement > lastSkipped) return toast("+5강화부터 사용할 수 없습니다.");
  skips_ = !skips_;
  draw();
}
void ItemUpgradeUIContainer::UpgradeClick() {
  const GameMain::Owned its = item();
  if (!its || upgrades::waits() || ItemUpgradeTry->activeSelf()) return;
  NetworkProcess::SendServerLog(
      "Item UpgradeClick",
      fmt::format(" / UserInfo : {} / ItemUnique : {} / {} : {} / Skip : {}", GameMain::GetUserInfo(),
                  UpgradeItemUnique, State == DOWNGRADE ? "Downgrade" : "Upgrade", its.item->reinforcement,
                  skips_ ? "True" : "False"),
      1000);
  skips_ ? EffSkipUpgrade() : ItemUpgradeTry->Open_New(false);
}
void ItemUpgradeUIContainer::EffSkipUpgrade() { hasMaterial() ? void(ask()) : toast("아이템을 확인해 주세요."); }
void ItemUpgradeUIContainer::UpgradeClick_Test() { ItemUpgradeTry->Open_New(true); }
bool ItemUpgradeUIContainer::ask() {
  const GameMain::Owned stone = older::held(material_);
  return NetworkMain::ItemUpgrade(UpgradeItemUnique, stone ? stone.item->unique : 0, charm_);
}
void ItemUpgradeUIContainer::ItemNetworkResult(int result, int detail) {
  const bool refused = EnchantResult::refused(result);
  if (refused) toast("강화할수 없습니다.");
  if (ItemUpgradeTry->activeSelf()) return ItemUpgradeTry->ItemNetworkResult(result, detail);
  if (refused) return Close();
  const std::string text = older::resultText(result, detail - 1, detail);  // up or down
  if (result == EnchantResult::Success)
    toastGood(text);
  else if (SimpleAlarmManager* alarms = SimpleAlarmManager::get())
    alarms->SetAlarm(text, false, 0, true, false);  // also when it is the same as before
  Taps::changes(Button_UpgradeStart.object());      // the next step has another price
  goOn();
}
