#include "features/fortune/Fortune.h"

#include "core/Buffs.h"
#include "core/Items.h"
#include "data/items/TextData_ItemInfo.h"
#include "features/fortune/UICon_Confirm_FortunePreset.h"
#include "features/fortune/UICon_Fortune.h"
#include "net/Handler.h"
#include "ui/Helpers.h"

namespace {
const net::Reply onFortune(&NetworkProcess::ReceiveFortuneProcess), onLock(&NetworkProcess::ReceiveFortuneOptionLock),
    onPresets(&NetworkProcess::ReceiveFortunePresetInfo), onApplied(&NetworkProcess::ReceiveFortunePresetApply);

FortuneInfo optionFrom(const stFortuneStep& step, int tab, size_t slot) {
  FortuneInfo option{
      .iType = step._i32TypeIndex[slot], .bLock = bool(step._i32OptionLock[slot]), .bConfirmed = bool(step._bIsActive)};
  const auto* row = TextDataHolder::GetTextData_FortuneInfo().m_dicTextData_FortuneInfo.find(step._i32DataIndex[slot]);
  if (row) option.DataInfo = *row;
  option.DataInfo.iIndex = row ? row->iIndex : 0;  // an empty place
  option.DataInfo.iTab_Index = tab;
  option.DataInfo.iType = option.iType;
  option.DataInfo.iStat_index = step._i32OptionIndex[slot];
  option.DataInfo.iStat_Value = step._i32OptionValue[slot];
  return option;
}
}  // namespace

int fortune::pageOf(int tab) {
  const auto& active = GameMain::List_FortunePreset_Number;
  return tab >= 0 && size_t(tab) < active.size() ? active[size_t(tab)] : 0;
}
const std::vector<FortuneInfo>& fortune::optionsOf(int tab, int step) {
  static const std::vector<FortuneInfo> none;
  const auto* its = GameMain::Dic_FortuneInfo.find(tab);
  const auto* options = its ? its->find(step) : nullptr;
  return options ? *options : none;
}
const _TextData_FortuneCostInfo* fortune::costOf(int tab, int step) {
  for (const auto& [index, row] : TextDataHolder::GetTextData_FortuneCostInfo().m_dicTextData_FortuneCostInfo)
    if (row.iMainTab_Index == tab && row.iSubTab_Type == step) return &row;
  return nullptr;
}
std::string fortune::textOf(const _TextData_FortuneDestinyInfo& set) {
  std::string text;
  for (const FortuneStatnfo& stat : set.List_SetInfo) {
    const auto [name, amount] = TextDataHolder::GetTextData_ItemInfo().statAndValue(stat.iStat_index, stat.iStat_Value);
    text += (text.empty() ? "" : "\n") + name + " " + amount;
  }
  return text;
}
std::string fortune::inColor(int color, std::string_view text) {
  constexpr const char* colors[] = {"#FF0000", "#00FF00", "#0000FF", "#FFFFFF"};
  return color < 1 || color > 4 ? std::string(text) : UIManager::RichTextColor(colors[size_t(color) - 1], text);
}

// --- requests
void NetworkMain::SendFortune(int iRequestType, int iPageIndex, int iMainTabIndex, int iSubTabIndex,
                              uint64_t i64Unique) {
  Log::log("CP_FORTUNE");
  request(UILock::Fortune, CP_FORTUNE{.i32RequestType = iRequestType,
                                      .i32PageIndex = iPageIndex,
                                      .i32TabIndex = iMainTabIndex,
                                      .i32StepIndex = iSubTabIndex,
                                      .i64UseItemUnique = int64_t(i64Unique)});
}
void NetworkMain::SendFortuneLock(int iTabIndex, int iPageIndex, int iStepIndex, int iOptionIndex) {
  Log::log("CP_FORTUNE_LOCK");
  request(UILock::Fortune, CP_FORTUNE_LOCK{.i32PageIndex = iPageIndex,
                                           .i32TabIndex = iTabIndex,
                                           .i32StepIndex = iStepIndex,
                                           .i32OptionIndex = iOptionIndex});
}
void NetworkMain::SendFortunePresetInfo() {
  Log::log("CM_FORTUNE_PRESET_INFO");
  request(UILock::None, CP_FORTUNE_PRESET_INFO{});
}
void NetworkMain::SendFortunePresetApply(const std::array<int, 6>& preset) {
  Log::log("CP_FORTUNE_PRESET");
  CP_FORTUNE_PRESET packet;
  std::copy(preset.begin(), preset.end(), packet._i32FortunePreset.begin());
  request(UILock::None, packet);
}

// --- answers; each brings all there is
void NetworkProcess::ReceiveFortuneProcess(const SP_FORTUNE& reply) {
  auto* screen = known<UICon_Fortune>();
  const bool refused = failed(reply.i32Result);
  if (!refused) {
    using namespace GameMain;
    _bFortuneConfirm = false;
    Dic_FortuneInfo.clear();
    List_FortunePreset.clear();
    List_FortunePreset_Number.assign(reply.i32fortureActive.begin(), reply.i32fortureActive.end());
    for (int page = 0; page < fortune::pages; ++page)
      if (!reply.stFortuneList[size_t(page)]._bLock) List_FortunePreset.push_back(page);
    for (int tab = 0; tab < fortune::tabs; ++tab) {
      const int page = fortune::pageOf(tab);
      if (page < 0 || page >= fortune::pages) continue;
      for (int step = 0; step < fortune::steps; ++step) {
        const stFortuneStep& its = reply.stFortuneList[size_t(page)].stTab[size_t(tab)].stStep[size_t(step)];
        _bFortuneConfirm = _bFortuneConfirm || its._bIsActive;
        auto& options = Dic_FortuneInfo[tab][step];
        for (size_t slot = 0; slot < fortune::options; ++slot) options.push_back(optionFrom(its, tab, slot));
      }
    }
    PlayData::buffsChanged.tell();
  }
  if (!screen) return;
  if (!refused && reply.i32RequestType == fortune::UIOpen) return screen->Open();
  if (screen->activeSelf()) screen->heard(reply.i32RequestType, reply.i32Result);
}

void NetworkProcess::ReceiveFortuneOptionLock(const SP_FORTUNE_LOCK& reply) {
  if (failed(reply.i32Result)) return;
  auto* steps = GameMain::Dic_FortuneInfo.find(reply.i32TabIndex);
  auto* options = steps ? steps->find(reply.i32StepIndex) : nullptr;
  const size_t slot = size_t(reply.i32OptionIndex);
  if (options && slot < options->size()) (*options)[slot].bLock = !(*options)[slot].bLock;
  if (auto* screen = shown<UICon_Fortune>()) screen->OptionReload();
}

void NetworkProcess::ReceiveFortunePresetInfo(const SP_FORTUNE_PRESET_INFO& reply) {
  std::copy(reply._i32FortunePreset.begin(), reply._i32FortunePreset.end(),
            GameMain::equipAndFortunePresetData.begin());
  if (auto* window = shown<UICon_Confirm_FortunePreset>()) window->take();
}
void NetworkProcess::ReceiveFortunePresetApply(const SP_FORTUNE_PRESET& reply) {
  if (reply._i32Result != 0) return;  // the window stays open
  std::copy(reply._i32FortunePreset.begin(), reply._i32FortunePreset.end(),
            GameMain::equipAndFortunePresetData.begin());
  if (auto* window = shown<UICon_Confirm_FortunePreset>()) window->Close();
}
