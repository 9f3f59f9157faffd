#include "core/DEFINE.h"
#include "core/Jobs.h"
#include "core/TableHooks.h"
#include "data/characters/TextData_WarpInfo.h"
#include "data/combat/TextData_AttackTime.h"
#include "data/companions/TextData_TransformCollectionInfo.h"
#include "data/companions/TextData_TransformInfo.h"
#include "data/growth/TextData_GyeongMaekInfo.h"
#include "data/guild/Textdata_Mupa_WeeklyReward.h"
#include "data/items/TextData_DropListInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/items/TextData_ItemMakeInfo_New.h"
#include "data/items/TextData_SelectBoxInfo.h"
#include "data/npcs/TextData_NPCInfo.h"
#include "data/npcs/TextData_NPCShopInfo.h"
#include "data/quests/TextData_QuestInfo.h"
#include "data/quests/TextData_Request.h"
#include "data/skills/TextData_SkillUpgradeInfo.h"
#include "data/skills/TextData_SpecialSkill.h"

namespace {
using namespace TextDataHolder;

bool isItem(int index) { return GetTextData_ItemInfo().find(index) != nullptr; }
const _TextData_NPCInfo_New* npc(int index) { return GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.find(index); }
bool isFightable(int index) { return npc(index)->IsFightAbleTarget(true); }
const _TextData_SKillInfo_New* skill(int index) { return GetTextData_SKillInfo().GetBasicSkillData(index, -1); }

void checkShops() {
  for (const auto& [index, row] : GetTextData_NPCShopInfo().m_dicTextData_NPCShopInfo_New)
    if (!isItem(row.iNPCShop_ItemIndex))
      Log::log("상점 판매 아이템이 아이템 인포에 없습니다 NpcShopIndex : {} / 아이템 인덱스 : {}", index,
               row.iNPCShop_ItemIndex);
}

void checkRecipes() {
  for (const auto& [index, row] : GetTextData_ItemMakeInfo_New().m_dicTextData_ItemMakeInfo_New) {
    const auto isMissing = [](int item) { return item != 0 && !isItem(item); };
    if (isMissing(row.iMakeItem_GreatSuccessIndex))
      Log::log(
          "제작 아이템 대성공 아이템 인덱스가 아이템 인포에 없습니다 4725kD_ItemMakeInfo : {} / 아이템 인덱스 : {}",
          index, row.iMakeItem_GreatSuccessIndex);
    if (isMissing(row.iMakeItem_SuccessIndex))
      Log::log(
          "제작 아이템이 성공 아이템 인덱스가 아이템 인포에 없습니다 4725kD_ItemMakeInfo : {} / 아이템 인덱스 : {}",
          index, row.iMakeItem_SuccessIndex);
    for (const auto& group : row.dic_MakeItemList)
      for (const auto& [material, count] : group)
        if (isMissing(material))
          Log::log("제작 아이템 재료가 아이템 인포에 없습니다 NpcShopIndex : {} / 아이템 인덱스 : {}", index, material);
  }
}

void checkSkillEffects(const _TextData_SKillInfo_New& row) {
  if (row.SkillInfo_Name == "0") return;
  const std::string place = fmt::format("{} / {} / {}", row.iSkill_Index, row.iSkill_Level, row.SkillInfo_Name);
  const auto effects = field::GetSkillInfo(row.iSkill_Index, row.iSkill_Level);
  if (!effects) return Log::log("스킬 인포를 찾을수 없습니다 .{}", place);
  if (!effects->shot.empty() && !field::HasEffect(effects->shot))
    Log::log("스킬 인포의 샷 이펙트를 찾을수 없습니다 .{} / {}", place, effects->shot);
  if (!effects->target.empty() && !field::HasEffect(effects->target))
    Log::log("스킬 인포의 타겟 이펙트를 찾을수 없습니다 .{} / {}", place, effects->target);
}

void checkSkills() {
  const auto& skills = GetTextData_SKillInfo();
  const auto& upgrades = GetTextData_SkillUpgradeInfo();
  const OrderedMap<int, int>& meridianSkills = GetTextData_GyeongMaekInfo().m_dicSkillIndexGyeongMaekInfoIndex;
  std::set<int> reportedGrades;
  std::set<std::pair<int, int>> reportedLevels;
  for (const auto& [index, levels] : skills.m_dicTextData_SKillInfo_New)
    for (const auto& [level, row] : levels) {
      checkSkillEffects(row);
      if (level == skills.m_dicTextData_SKillInfo_FirstLevel.at(index) || meridianSkills.contains(index) ||
          (row._SkillDetailType != SkillType_New::Passive && level < DEFINE::SKILL_LV_Need_Item))
        continue;
      const int grade = row.iSkill_Grade;
      const auto* ofGrade = upgrades.m_dicTextData_SKillInfo_New.find(grade);
      if (!ofGrade && reportedGrades.insert(grade).second)
        Log::log("{}등급의 스킬 강화정보가 스킬 강화문서에 없습니다 ex) 스킬인덱스 {}", grade, index);
      if (ofGrade && !ofGrade->contains(level) && reportedLevels.insert({grade, level}).second)
        Log::log("{}등급의 {}레벨 강화정보가 스킬 강화문서에 없습니다 ex) 스킬인덱스 {}", grade, level, index);
      if (!upgrades.GetPerposeSkillUpgradeData(index, level))
        Log::log("{} : {}의 스킬은 강화 정보가 없습니다", index, row.Skill_Name);
    }
  for (const auto& [index, row] : GetTextData_SpecialSkill().m_dicTextData_SpecialSkill)
    for (int item : row.List_i32_CureItem)
      if (item != 0 && !isItem(item))
        Log::log(
            "특수효과문서의 회복 아이템 인덱스가 아이템 문서에 없습니다. : 특수스킬인덱스 {} / 특수효과 치료 아이템 "
            "인덱스 : {}",
            index, item);
}

// Where the players are told an item comes from.
void checkSources(int index, const _TextData_ItemInfo_New& item) {
  constexpr int lastChecked = 9999;
  enum Source { Craft = 2, Exchange = 4, Shop = 64 };
  if (index > lastChecked) return;
  if (item.iItem_GetType & Exchange && !GetTextData_ItemInfo().IsCanTradeItem(index, false))
    Log::log("획득경로에 거래소가 포함되어있으나 .해당 아이템은 거래가 불가능한 아이템 입니다 아이템 인덱스 : {}",
             index);
  if (item.iItem_GetType & Craft && !GetTextData_ItemMakeInfo_New().successIndex.contains(index))
    Log::log("획득경로에 제작이 포함되어있으나 .해당 아이템이 제작성공목록에  없는아이템 입니다 아이템 인덱스 : {}",
             index);
  const auto& goods = GetTextData_NPCShopInfo().m_dicTextData_NPCShopInfo_New;
  const bool isSold =
      std::any_of(goods.begin(), goods.end(), [&](const auto& row) { return row.second.iNPCShop_ItemIndex == index; });
  if (item.iItem_GetType & Shop && !isSold)
    Log::log(
        "획득경로에 상점 구매가 포함되어있으나 .해당 아이템이 상점 판매목록에  없는아이템 입니다 아이템 인덱스 : {}",
        index);
}

void checkItems() {
  for (const auto& [index, item] : GetTextData_ItemInfo().m_dicTextData_ItemInfo_New) {
    const auto type = ItemDetailType(item.iItem_DetailType);
    if (type == ItemDetailType::Skill_Book) {
      const auto* taught = skill(item.iSpecialIndex);
      if (!taught) {
        Log::log(
            "아이템문서중 스킬북의 스킬인덱스(SpecialIndex)가 스킬 문서에 없습니다. : 스킬인덱스 {} / 아이템 인덱스 : "
            "{}",
            item.iSpecialIndex, index);
        continue;
      }
      const JOB_TYPE job = taught->ePcJob();
      if (job != JOB_TYPE::COMMON && !GameMain::CheckJobBit_New(item.iItem_Job, job))
        Log::log(
            "아이템문서중 스킬북의 스킬이 아이템 사용 직업과 스킬 사용직업이 안맞을수 있습니다. : 스킬인덱스 {} / "
            "아이템 인덱스 : "
            "{} / 스킬 사용 가능 직업 : {} / 아이템 사용 가능 비트{}",
            item.iSpecialIndex, index, nameOf(job), item.iItem_Job);
    }
    if (type == ItemDetailType::Teleport_Charm && item.iSpecialIndex != 0 &&
        !GetTextData_WarpInfo().m_dicTextData_WarpInfo.contains(item.iSpecialIndex))
      Log::log(
          "아이템문서중 이동부적의 워프인덱스(SpecialIndex)가 워프 문서에 없습니다. : 워프인덱스 {} / 아이템 인덱스 : "
          "{}",
          item.iSpecialIndex, index);
    checkSources(index, item);
  }
}

void checkCollections() {
  for (const auto& [index, box] : GetTextData_SelectBoxInfo().m_dicTextData_SelectBoxInfo)
    for (int item : box._List_i32_ItemIndex)
      if (!isItem(item))
        Log::log("아이템 선택상자의 아이템 인덱스가 아이템 문서에 없습니다. 세트인덱스 : {} / 아이템 인덱스 : {}",
                 index, item);
  for (const auto& [skill, meridian] : GetTextData_GyeongMaekInfo().m_dicSkillIndexGyeongMaekInfoIndex)
    if (!GetTextData_SKillInfo().m_dicTextData_SKillInfo_New.contains(skill))
      Log::log("경맥 보상인 스킬이 스킬문서에 존재하지 않습니다. 경맥 인덱스 : {} / 스킬 인덱스 : {}", meridian, skill);
  for (const auto& [index, entry] : GetTextData_TransformCollectionInfo().m_dicTransformCollectionInfo)
    for (int transform : entry.List_TransformCollectionCondition)
      if (transform != 0 && !GetTextData_TransformInfo().m_dicTextData_TransformInfo.contains(transform))
        Log::log("변신 수집의 목록이 변신정보에 없습니다. 변신 수집 인덱스 : {} / 변신 인덱스 : {}", index, transform);
  for (const auto& [index, items] : GetTextData_DropListInfo().m_dicTextData_DropListInfo)
    for (int item : items)
      if (!isItem(item))
        Log::log(
            "4725kD_DropItemInfo 문서의 의 아이템 인덱스가 아이템 문서에 없습니다. 4725kD_DropItemInfo 인덱스 : {} / "
            "아이템 인덱스 "
            ": {}",
            index, item);
}

void checkRequestRewards(int index, const _TextData_Request& request) {
  bool anyReward = request.i32Reward_Coin > 0 || request.i32Reward_Exp > 0;
  for (const auto& [job, item] : request._Dic_Job_RewardItem) {
    anyReward |= isItem(item);
    if (item != 0 && !isItem(item))
      Log::log(
          "의뢰 문서의 의 보상 아이템 인덱스가 아이템 문서에 없습니다. 4725kD_RequestInfo 인덱스 : {} / 아이템 인덱스 "
          ": {}",
          index, item);
  }
  if (!anyReward) Log::log("의뢰 문서의 의 보상이 한개도 없습니다. 인덱스 :{}", index);
}

void checkDrop(int index, const _TextData_Request& request) {
  const auto* target = npc(request._i32Targetindex);
  if (!isItem(request._i32DropItem))
    Log::log(
        "의뢰 문서의 의 드랍 아이템 인덱스가 아이템 문서에 없습니다. 4725kD_RequestInfo 인덱스 : {} / 아이템 인덱스 : "
        "{}",
        index, request._i32DropItem);
  if (!target) return Log::log("의뢰 문서에 필요한 아이템을 어디서 구해야 하나요 NPC문서는 찾을수 없습니다{}", index);
  if (!target->IsFightAbleTarget(true))
    Log::log(
        "의뢰의 타입이 몬스터에게서 아이템을 얻는타입이나 해당 npc인덱스가 전투 가능 몬스터인지 확인 하여 주세요 {} / "
        "해당 npc "
        "인덱스 : {}",
        index, target->iNPC_Index);
  if (!GetTextData_DropListInfo().m_dicTextData_DropListInfo.contains(target->iNPC_DropIndex))
    Log::log(
        "의뢰의 타입이 몬스터에게서 아이템을 얻는타입이나 해당 npc인덱스가 드랍 인덱스가 문서에 없습니다 {} / 해당 npc "
        "인덱스 : {} / "
        "해당 npc 드랍인덱스 : {}",
        index, target->iNPC_Index, target->iNPC_DropIndex);
}

void checkRequests() {
  for (const auto& [index, request] : GetTextData_Request().m_dicTextData_Request) {
    if (request._i32Targetindex == 0) continue;
    const auto* target = npc(request._i32Targetindex);
    if (!target)
      Log::log("의뢰 문서의 의 대상 npc인덱스가 npc 문서에 없습니다. 4725kD_RequestInfo 인덱스 : {} / npc 인덱스 : {}",
               index, request._i32Targetindex);
    else if (request._StrDetailExplain != "0" &&
             request._StrDetailExplain.find(target->strNPC_Name) == std::string::npos)
      Log::log("의뢰 문서의 설명에 npc이름이 비어있을 수 있습니다{}", index);
    if (request._i32DropItem == 0) continue;
    checkDrop(index, request);
    checkRequestRewards(index, request);
    if (!GetTextData_WarpInfo().m_dicTextData_WarpInfo.contains(request._i32_WarpInfoIndex))
      Log::log("의뢰 문서의 의 워프 인덱스가 워프 문서에 없습니다. 4725kD_RequestInfo 인덱스 : {} / 워프인덱스 : {}",
               index, request._i32_WarpInfoIndex);
  }
}

void checkGuildRewards() {
  const auto& rewards = GetTextdata_MupaWeeklyReward();
  for (const auto& [index, row] : rewards.m_dicTextData_MunpaWiklyReward)
    if (!isItem(row._i32_Reward_Item_Index))
      Log::log("문파 주간기여도 보상이 아이템 문서에 존재하지 않습니다. 문파기여도 인덱스 : {} / 아이템 인덱스 : {}",
               index, row._i32_Reward_Item_Index);
  if (rewards._i32_Last__i32_NeedContribution <= 0)
    Log::log("- 문파 주간 기여도 보상필요 기여도가 너무 낮습니다{}", rewards._i32_Last__i32_NeedContribution);
}

void checkGoal(int quest, const _TextData_QuestInfo_New::QuestTargetInfo& goal) {
  const auto type = GoalType(goal.iQuest_Goal_Type);
  for (int target : goal.iQuest_Goal_Target) {
    if ((type == GoalType::Skill || type == GoalType::SkillBookUse) && !skill(target))
      Log::log(
          "퀘스트의 타입이 스킬 사용이나 스킬북 사용인데 해당 스킬이 문서에 없습니다  :  퀘스트 인덱스 :  {} / 없는 "
          "스킬 인덱스 : {}",
          quest, target);
    if (type != GoalType::Kill) continue;
    if (!npc(target))
      Log::log(
          "퀘스트의 타입이 몬스터 처치인데 해당 npc인덱스가 문서에 없습니다  :  퀘스트 인덱스 :  {} / 없는 npc 인덱스 "
          ": {}",
          quest, target);
    else if (!isFightable(target))
      Log::log(
          "퀘스트의 타입이 몬스터 처치입니다 해당 npc인덱스가 전투 가능 몬스터인지 확인 하여 주세요 {} / 해당 npc "
          "인덱스 : {}",
          quest, target);
  }
  const int dropper = goal.iQuest_InnerGoal_Target;
  if (type != GoalType::Get || dropper == 0) return;
  if (!npc(dropper))
    Log::log(
        "퀘스트의 타입이 몬스터에게서 아이템을 얻는타입이나 해당 npc인덱스가 문서에 없습니다  :  퀘스트 인덱스 :  {} / "
        "해당 npc 인덱스 : "
        "{}",
        quest, dropper);
  else if (!isFightable(dropper))
    Log::log(
        "퀘스트의 타입이 몬스터에게서 아이템을 얻는타입이나 해당 npc인덱스가 전투 가능 몬스터인지 확인 하여 주세요 {} "
        "/ 해당 npc 인덱스 : "
        "{}",
        quest, dropper);
}
}  // namespace

bool TextData_QuestInfo::CheckQuestTextError(int QuestIndex) const {
  const Row* quest = m_dicTextData_QuestInfo_New.find(QuestIndex);
  if (!quest) return false;
  for (const auto& [job, rewards] : quest->dicQuest_RewardItem)
    for (const QuestReward& reward : rewards)
      if (reward.ItemIndex != 0 && !isItem(reward.ItemIndex))
        Log::log("보상 아이템이 아이템 목록에 없습니다 :  퀘스트 인덱스 :  {} / 없는 아이템 인덱스 : {}", QuestIndex,
                 reward.ItemIndex);
  for (const auto& goal : quest->List_QuestTarget) checkGoal(QuestIndex, goal);
  return true;
}

void TextData_QuestInfo::CheckTextdata() const {
  for (const auto& [index, quest] : m_dicTextData_QuestInfo_New) CheckQuestTextError(index);
  checkShops();
  checkRecipes();
  checkSkills();
  checkItems();
  checkCollections();
  checkRequests();
  checkGuildRewards();
  GetTextData_AttackTime().Editor_Check_PCInfo();
}
