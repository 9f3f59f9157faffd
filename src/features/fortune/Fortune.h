#pragma once
#include "core/Fortune.h"
#include "data/growth/TextData_FortuneCostInfo.h"
#include "net/packets/Fortune.h"

// Fortune cards: two tabs of four steps with three options each. There are three pages of them; each tab uses one.
namespace fortune {
constexpr int tabs = 2, steps = 4, options = 3, pages = 3;
enum enum_FortuneRequestType { Insert = 0, Confirmed, PresetAdd, PresetChange, Reset, UIOpen };
int pageOf(int tab);  // that it uses
const std::vector<FortuneInfo>& optionsOf(int tab, int step);
const _TextData_FortuneCostInfo* costOf(int tab, int step);
std::string textOf(const _TextData_FortuneDestinyInfo& set);  // a line for each stat
std::string inColor(int color, std::string_view text);
}  // namespace fortune

namespace NetworkMain {
void SendFortune(int iRequestType, int iPageIndex, int iMainTabIndex, int iSubTabIndex, uint64_t i64Unique);
void SendFortuneLock(int iTabIndex, int iPageIndex, int iStepIndex, int iOptionIndex);
void SendFortunePresetInfo();
void SendFortunePresetApply(const std::array<int, 6>& preset);
}  // namespace NetworkMain
namespace NetworkProcess {
void ReceiveFortuneProcess(const SP_FORTUNE& reply);
void ReceiveFortuneOptionLock(const SP_FORTUNE_LOCK& reply);
void ReceiveFortunePresetInfo(const SP_FORTUNE_PRESET_INFO& reply);
void ReceiveFortunePresetApply(const SP_FORTUNE_PRESET& reply);
}  // namespace NetworkProcess
