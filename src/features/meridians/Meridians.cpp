#include "features/meridians/Meridians.h"

#include "core/Buffs.h"
#include "core/Names.h"
#include "core/Player.h"
#include "core/Skills.h"
#include "data/skills/TextData_SKillInfo.h"
#include "features/meridians/UICon_CS_GyeongMaek.h"
#include "features/meridians/UICon_GyeongMaek.h"
#include "net/Handler.h"
#include "ui/Helpers.h"

namespace {
const TextData_GyeongMaekInfo& table() { return TextDataHolder::GetTextData_GyeongMaekInfo(); }

// Five attempts are five requests at once: the player waits for the last answer.
State<int> unanswered = fresh;
void answered() {
  if (unanswered > 0 && --unanswered == 0) UIManager::UILock_Off(UILock::Relic_Open);
}

const net::Handler onList(+[](const SP_GYEONGMAEK_LIST& list) {
  answered();
  NetworkProcess::ReceiveGyeongmaekList(list);
});
const net::Handler onResult(+[](const SP_GYEONGMAEK& result) {  // the list follows when something has changed
  answered();
  const bool whole = result._i32OpenCount >= meridians::nodes;  // since an attempt before this one
  if (!whole) failed(result._i32Result);
  if (auto* screen = shown<UICon_GyeongMaek>()) screen->SetPrefab();
});
}  // namespace

// --- the pages
std::vector<const _TextData_GyeongMaekInfo*> meridians::nodesOf(int main, int sub) {
  std::vector<const _TextData_GyeongMaekInfo*> all;
  for (const auto& [index, node] : table().m_dicTextData_GyeongMaekInfo)
    if (node.GyMk_HighGroup == main && node.GyMk_LowGroup == sub) all.push_back(&node);
  std::stable_sort(all.begin(), all.end(), [](auto* a, auto* b) { return a->GyMk_Step < b->GyMk_Step; });
  return all;
}
std::string meridians::nameOf(int main) {
  return main >= 0 && main < mainGroups ? tr(fmt::format("UI.GyeongMaek.Tap.{}", main + 1)) : "";
}
std::string meridians::nameOf(int main, int sub) {
  constexpr int first = mainGroups + 1, each = 4;
  if (main < 0 || main >= mainGroups || sub < 0 || sub >= each) return "";
  return tr(fmt::format("UI.GyeongMaek.Tap.{}", first + each * main + sub));
}
std::string meridians::missing(int main, int sub) {
  const auto all = nodesOf(main, sub);
  if (all.empty() || table().ConditionCheck_Receive(all.back()->iConditionType, all.back()->iConditionValue)) return "";
  return table().Condition_Receive(all.back()->iConditionType, all.back()->iConditionValue);
}

namespace {
enum Condition { TitleGrade = 1, HeldSkill = 2 };
}
bool TextData_GyeongMaekInfo::ConditionCheck_Receive(int iType, int iVal) {
  if (iType == HeldSkill) return GameMain::holdSkill.contains(iVal);
  return iType != TitleGrade || player::title() >= iVal;
}
std::string TextData_GyeongMaekInfo::Condition_Receive(int iType, int iVal) {
  if (iType == TitleGrade) return tr("UI.Gyeongmaek.Limit") + UIManager::GetMyungho(iVal) + tr("SYSTEM.Attain");
  const auto* skill = iType == HeldSkill ? TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(iVal, 1) : nullptr;
  return skill ? tr("UI.Gyeongmaek.Limit") + skill->Skill_Name + tr("SYSTEM.Get") : "";
}

// --- messages
void NetworkMain::SendGyeongMaekList() {
  Log::log("CM_GYEONGMAEK_LIST : ");
  SendPacket(CP_GYEONGMAEK_LIST{});
}

void NetworkMain::SendGyeongMaekOpen(int iType, int iGroup, int iSubGroup) {
  Log::log("CM_GYEONGMAEK :   Type{} HighGroup : {}LowGroup : {}", iType, iGroup, iSubGroup);
  unanswered = PlayerControl::UILockSet.contains(UILock::Relic_Open) ? unanswered + 1 : 1;
  request(UILock::Relic_Open, CP_GYEONGMAEK{._i32Type = iType, ._i32Group = iGroup, ._i32SubGroup = iSubGroup});
}

void NetworkProcess::ReceiveGyeongmaekList(const SP_GYEONGMAEK_LIST& list) {
  constexpr uint32_t nodes = 0xFFFFF, attempts = 31;
  const auto before = std::exchange(GameMain::dic_GyeongMaek, {});
  bool inVain = false;
  for (size_t page = 0; page < list._i32GyeongMaekList.size(); ++page) {
    const uint32_t word = list._i32GyeongMaekList[page];
    const GyeongMaekData now{.iGyeongMaek_ReinCount = int(word >> 20 & attempts),
                             .iGyeongMaek_OpenCount = std::popcount(word & nodes)};
    GameMain::dic_GyeongMaek.add(int(page), now);
    const GyeongMaekData* was = before.find(int(page));
    inVain |= was && now.iGyeongMaek_ReinCount > was->iGyeongMaek_ReinCount &&
              now.iGyeongMaek_OpenCount == was->iGyeongMaek_OpenCount;
  }
  if (inVain) toast(tr("UI.GYEONGMAEK.ERROR.MSG.8"));
  GameMain::UpdateGyeongMaekAttain();
  PlayData::buffsChanged.tell();
  if (auto* screen = shown<UICon_GyeongMaek>()) screen->SetPrefab();
  if (auto* window = shown<UICon_CS_GyeongMaek>()) window->fill();
}

void GameMain::UpdateGyeongMaekAttain() {
  auto& table = TextDataHolder::GetTextData_GyeongMaekInfo();
  table.FindGyeongmaekAttain_Test(int(dic_GyeongMaek.size()));
  listGyeongMaekAttain.clear();
  for (const auto& [position, page] : dic_GyeongMaek) {
    if (page.iGyeongMaek_ReinCount == 0) continue;
    for (const auto& [index, node] : table.m_dicTextData_GyeongMaekInfo)
      if (table.iRewardValue(node.GyMk_HighGroup, node.GyMk_LowGroup) == table.FindGyeongMaekAttain(position) &&
          node.GyMk_Step <= page.iGyeongMaek_OpenCount)
        listGyeongMaekAttain.push_back(index);
  }
}
