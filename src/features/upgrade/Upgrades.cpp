#include "features/upgrade/Upgrades.h"

#include "core/HudHooks.h"
#include "data/items/TextData_ItemEnchantInfo.h"
#include "data/items/TextData_ItemInfo.h"

State<AskedUpgrade> GameMain::askedUpgrade = fresh;

AskedUpgrade upgrades::answered() { return std::exchange(GameMain::askedUpgrade, {}); }
bool upgrades::waits() { return GameMain::askedUpgrade.target && PlayerControl::IsUILocked(); }

bool upgrades::applyEnchant(uint64_t unique, int result, int level) {
  using namespace EnchantResult;
  if (refused(result)) return false;
  ItemLiveData_New* item = GameMain::inventoryItems_New.find(unique);
  if (!item) return true;
  switch (result) {
    case Success:
    case Lowered: item->reinforcement = level; break;
    case Reset:
    case Protected: item->reinforcement = 0; break;
    case Destroyed: GameMain::ItemDelete_New(unique, false); break;
    default: break;
  }
  return true;
}

void upgrades::useUp(uint64_t unique, int count) {
  ItemLiveData_New* item = GameMain::inventoryItems_New.find(unique);
  if (!item) return;
  if (item->qtx <= count) return GameMain::ItemDelete_New(unique, false);
  item->qtx -= count;
}

bool upgrades::replace(uint64_t unique, const ItemInfo_New& now) {
  ItemLiveData_New* item = GameMain::inventoryItems_New.find(unique);
  if (!TextDataHolder::GetTextData_ItemInfo().find(now.iIndex))
    Log::error("없는 인덱스? {}", now.iIndex);
  else if (item)
    return *item = ItemLiveData_New::from(now), item->unique = unique, true;
  return false;
}

void upgrades::tellRefusal(int result, int first, const char* noMoney) {
  static const std::map<int, const char*> texts = {{0, "UI.UpgradeCon.FiveSotrn.ERROR.MSG.1"},
                                                   {1, "UI.UpgradeCon.FiveSotrn.ERROR.MSG.2"},
                                                   {2, "UI.UpgradeCon.FiveSotrn.ERROR.MSG.3"},
                                                   {3, "UI.UpgradeCon.FiveSotrn.ERROR.MSG.2"},
                                                   {4, "errorCode-6."},
                                                   {5, "errorCode-7."},
                                                   {6, "errorCode-8."}};
  constexpr int noMaterial = 1, tooPoor = 46;
  const auto text = texts.find(std::max(result, 0) - first);
  if (result == noMaterial) return toast(tr("UI.UpgradeCon.Element.Material.Lack"));
  if (result == tooPoor) return toast(tr(noMoney));
  if (text != texts.end()) toast(tr(text->second));
}

const _TextData_ItemEnchantInfo_New* upgrades::stepTo(int level, const GameMain::Owned& item, int group) {
  const auto* grades = TextDataHolder::GetTextData_ItemEnchantInfo().m_dicTextData_ItemEnchantInfo_New.find(group);
  const auto* levels = grades && item ? grades->find(item.row->iItem_ItemRank) : nullptr;
  return levels ? levels->find(level) : nullptr;
}
void upgrades::announce(const AskedUpgrade& asked, int level) {
  constexpr int enchanted = 3;
  const GameMain::Owned item = GameMain::owned(asked.target);
  const auto* step = stepTo(level, item, asked.group);
  if (!step) return Log::log("UpgradeCon_ BroadCastError - {} / {}", item ? item.item->index : 0, level);
  if (step->iEnchant_Broadcast) hud::announce(enchanted, int(uint32_t(asked.target)), level);
}

bool upgrades::isEnchantStone(const _TextData_ItemInfo_New& row) {
  const TextData_ItemInfo& items = TextDataHolder::GetTextData_ItemInfo();
  return items.m_dicTextData_ItemInfoEnchant.contains(row.iItem_Index) || row.iItem_Index == items._iEnchantCashIndex;
}
std::vector<uint64_t> upgrades::held(const std::function<bool(const GameMain::Owned& item)>& which) {
  std::vector<uint64_t> found;
  for (const uint64_t unique : GameMain::inventoryItems_New.keys())
    if (const GameMain::Owned item = GameMain::owned(unique); item && which(item)) found.push_back(unique);
  return found;
}
