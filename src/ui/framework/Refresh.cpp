#include "ui/framework/Refresh.h"

#include "core/HudHooks.h"
#include "data/settings/TextData_Define.h"
#include "engine/base/Lists.h"
#include "ui/framework/Markers.h"
#include "ui/framework/OlderWindows.h"
#include "ui/framework/UIManager.h"

State<int> UIManager::UpdateItemRequestCount = freshPerRun;

namespace {
using K = enum_UICon;

State<int> refreshesLater = starts(-1, Life::Run);  // the operator's switch; below 0: not read yet

// These in this order, then whatever else shows. A screen may open or close others.
template <class... Args>
void tellShown(std::vector<K> keys, void (UICon::*changed)(Args...), std::type_identity_t<Args>... news) {
  for (K key : UIManager::dic_UICon.keys()) addOnce(keys, key);
  for (K key : keys) {
    if (!UIManager::CheckUIActive(key)) continue;
    const Ref<UICon> screen = UIManager::dic_UICon.at(key);
    guarded("refreshing " + nameOf(key), [&] { ((*screen).*changed)(news...); });
  }
}
}  // namespace

void UIManager::UpdateItem() {
  if (refreshesLater < 0) refreshesLater = TextDataHolder::GetTextData_Define().number("Use_UpdateItem_Delay", 0);
  if (refreshesLater < 1) return UpdateItemProcess();
  ++UpdateItemRequestCount;
  constexpr double nextFrame = 1e-4;
  instance->cancelCalls("UpdateItemProcess");
  instance->callLater("UpdateItemProcess", nextFrame, UpdateItemProcess);
}

void UIManager::UpdateItemProcess() {
  UpdateItemRequestCount = 0;
  for (auto* part : {hud::SetSlot, hud::UpdateInfo}) guarded("refreshing the main screen", [&] { (*part)(); });
  tellShown({K::UICon_Inven, K::UICon_EquipMent, K::UICon_Item_Detail, K::UICon_Charinfo, K::UICon_Skill,
             K::UICon_Store, K::UICon_Upgrade, K::UICon_Exchange, K::UICon_Storage, K::UICon_Dungeon, K::UICon_MapSave},
            &UICon::OnItemsChanged);
  older::tellItemsChanged();
  ui::ShowFuntion();
}

void UIManager::UpdateSkill(bool NeedReSetList) {
  tellShown({K::UICon_Skill, K::UICon_Mugong_New}, &UICon::OnSkillsChanged, NeedReSetList);
  older::tellSkillsChanged(NeedReSetList);
}
void UIManager::UpdateWeightUI() {
  tellShown({K::UICon_Store, K::UICon_Inven}, &UICon::OnWeightChanged);
  hud::SetSlot();
}
void UIManager::Update_Tax() { tellShown({K::UICon_Exchange, K::UICon_Store, K::UICon_Tax}, &UICon::OnTaxChanged); }
