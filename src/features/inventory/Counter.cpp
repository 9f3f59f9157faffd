#include "features/inventory/Counter.h"

#include "core/PlayerState.h"
#include "core/Portraits.h"
#include "core/Texts.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/npcs/TextData_NPCSpine.h"
#include "data/settings/TextData_Define.h"
#include "engine/base/Clock.h"
#include "engine/base/Random.h"
#include "engine/ui/ScrollView.h"
#include "features/inventory/UICon_SlotAdd.h"
#include "ui/Toasts.h"
#include "ui/framework/UIManager.h"
#include "world/sound/SoundService.h"

namespace {
void say(const std::vector<std::string>& voices) {
  if (!voices.empty()) GameMain::PlayVoice(voices[size_t(Random::below(int(voices.size())))]);
}
const NPC_SpineData* keeper(int npc) { return TextDataHolder::GetTextData_NPCSpine().dic_Spine.find(npc); }

// Comes into sight, speaks while he greets, and stands behind his counter on high screens, too.
class Keeper : public Component {
 public:
  void greet() { since_ = Clock::gameTime(); }
  void onFrame() override {
    constexpr float arrival = 0.6f, greeting = 2.5f, usual = 1080;
    const float higher = std::max(UIManager::mainCanvas()->object().size().y - usual, 0.0f);
    const float passed = float(Clock::gameTime() - since_);
    object().control->groupAlpha = passed < arrival ? 0 : 1;
    for (auto& figure : object().children()) UIManager::breathe(*figure, -0.6f * higher, passed < greeting);
  }

 private:
  double since_ = 0;
};
}  // namespace

void counter::welcome(int npc, Widget& place, const char* otherwise) {
  const NPC_SpineData* portrait = keeper(npc);
  const std::string name = portrait ? portrait->str_Spine : otherwise;
  for (auto& before : place.object().children()) before->hide();
  if (!name.empty()) UIManager::GetSpine(name, place.object(), 0, false, {});
  place.object().need<Keeper>().greet();
  if (portrait) say(portrait->List_strNpc_EnterVoice);
}
void counter::sayGoodbye(int npc) {
  TextDataHolder::GetTextData_Define().NpcFuntion_SoundPlay(npc, false);
  if (const NPC_SpineData* portrait = keeper(npc)) say(portrait->List_strNpc_QuitVoice);
}

std::vector<uint64_t> counter::onTab(const Bag& bag, int tab) {
  std::vector<uint64_t> uniques;
  for (const auto& [unique, item] : bag) {
    const auto* row = TextDataHolder::GetTextData_ItemInfo().find(item.index);
    if (tab == 0 || (row && row->iItem_EquipType == tab - 1)) uniques.push_back(unique);
  }
  return uniques;
}
int counter::weight(const _TextData_ItemInfo_New& item, int count) {
  constexpr int weightless = 58;
  return item.iItem_DetailType == weightless ? 0 : item.iItem_Weight * count;
}
bool counter::pilesUp(const _TextData_ItemInfo_New& item) { return item.iItem_OverlapMaxCnt > 1; }
bool counter::needsSlot(const _TextData_ItemInfo_New& item) {
  return !pilesUp(item) || !GameMain::CheckInvenItem(item.iItem_Index);
}

int counter::mostSlots(SlotsOf which) { return which == SlotsOf::Storage ? 100 : 300; }
void counter::askForSlots(SlotsOf which) {
  const bool storage = which == SlotsOf::Storage;
  if ((storage ? GameMain::wherehouseCnt : GameMain::inventoryCnt) >= mostSlots(which))
    return toast(storage ? "창고 슬롯이 최대치입니다." : tr("UI.UIConInven.Extend.All"));
  withScreen<UICon_SlotAdd>([which](UICon_SlotAdd& window) { window.Open(which); });
}
void counter::showPlace(Widget& strip, const SceneObject& cell, size_t number) {
  constexpr float gap = 15;
  const float place = cell.width() + gap;
  strip.object().get<ScrollView>()->setOffset({place * float(number + 1) - strip.object().width(), 0});
}
