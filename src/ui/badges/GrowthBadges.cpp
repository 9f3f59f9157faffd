#include "ui/badges/GrowthBadges.h"

#include "data/companions/TextData_EightStoneInfo.h"
#include "data/companions/TextData_SinSuInfo.h"
#include "data/companions/TextData_TransformInfo.h"
#include "data/companions/TextData_ZodiacStoneInfo.h"
#include "engine/base/Lists.h"
#include "ui/badges/BadgeManager_New.h"

namespace BadgeManager_New {
State<NewPieces> Dic_SuhoRank_SuhoIndex = fresh;
State<NewPieces> Dic_TransformRank_Index = fresh;
State<NewPieces> Dic_EightStorn_Index = fresh;
State<NewPieces> Dic_ZodiacStone_Index = fresh;
State<bool> _bisHasSuhoRedraw = fresh, _bisHasTransformRedraw = fresh, _bisHasEightStornRedraw = fresh,
            _bisHasZodiacStoneRedraw = fresh, _bisHasMapaeRedraw = fresh;
State<bool> BlackEightStone_On = fresh, WhiteEightStone_On = fresh;
}  // namespace BadgeManager_New

namespace {
using BadgeManager_New::NewPieces, BadgeManager_New::OnOffMeNuIcon, BadgeManager_New::redraw;
using Icon = enum_MenuIcon_New;
using K = enum_UICon;

// Something new, or a redraw whose result waits.
bool hasNews(Icon icon) {
  using namespace BadgeManager_New;
  switch (icon) {
    case Icon::Pet: return _bisHasSuhoRedraw || !Dic_SuhoRank_SuhoIndex.empty();
    case Icon::Transform: return _bisHasTransformRedraw || !Dic_TransformRank_Index.empty();
    case Icon::ZodiacStone:
      return _bisHasZodiacStoneRedraw || _bisHasEightStornRedraw || !Dic_ZodiacStone_Index.empty();
    case Icon::EightStorn: return _bisHasEightStornRedraw || !Dic_EightStorn_Index.empty();
    default: return _bisHasMapaeRedraw;
  }
}
void settle(Icon icon) { OnOffMeNuIcon(icon, hasNews(icon)); }

void setRedraw(bool& waits, bool on, Icon icon, K screen) {
  waits = on;
  settle(icon);
  redraw(screen);
}

// Says whether there was anything to change.
bool change(NewPieces& pieces, int group, int index, bool add) {
  std::vector<int>& list = pieces[group];
  const bool changes = holds(list, index) != add;
  if (changes && add) list.push_back(index);
  if (changes && !add) std::erase(list, index);
  dropEmpty(pieces);
  return changes;
}

template <class Row>
void changeAll(NewPieces& pieces, const std::vector<int>& indexes, bool add, const OrderedMap<int, Row>& rows,
               int Row::*group) {
  for (int index : indexes)
    if (const Row* row = rows.find(index)) change(pieces, row->*group, index, add);
}

void forget(NewPieces& pieces, const NewPieces& seen) {
  for (const auto& [group, indexes] : seen)
    if (std::vector<int>* list = pieces.find(group)) removeAll(*list, indexes);
  dropEmpty(pieces);
}
}  // namespace

void BadgeManager_New::Update_Suho_Redraw(bool IsOn) { setRedraw(_bisHasSuhoRedraw, IsOn, Icon::Pet, K::UICon_Suho); }
void BadgeManager_New::Update_Transform_Redraw(bool IsOn) {
  setRedraw(_bisHasTransformRedraw, IsOn, Icon::Transform, K::UICon_Transform);
}
void BadgeManager_New::Update_ZodiacStone_Redraw(bool IsOn) {
  setRedraw(_bisHasZodiacStoneRedraw, IsOn, Icon::ZodiacStone, K::UICon_ZodiacStone);
}
void BadgeManager_New::Update_Mapae_Redraw(bool IsOn) {
  setRedraw(_bisHasMapaeRedraw, IsOn, Icon::Mapae, K::UICon_Mapae);
}
void BadgeManager_New::Update_EightStorn_Redraw(bool IsOn) {
  setRedraw(_bisHasEightStornRedraw, IsOn, Icon::ZodiacStone, K::UICon_ZodiacStone);
}

void BadgeManager_New::Reward_Suho(int iIndex, bool bIsAdd) {
  const _TextData_SinSuInfo* beast = TextDataHolder::GetTextData_SinSuInfo().GetTextdata(iIndex);
  if (!beast) return Log::log("Reward_Suho : {}", iIndex);
  const bool changed = change(Dic_SuhoRank_SuhoIndex, beast->iSinSu_Class, iIndex, bIsAdd);
  const char* what = bIsAdd ? "  Add" : "  Remove";
  Log::log("Reward_Suho : {}   Rank : {}{}", iIndex, beast->iSinSu_Class, changed ? what : "");
  settle(Icon::Pet);
  redraw(K::UICon_Suho);
}
void BadgeManager_New::Update_Suho_BadgeOff(const std::vector<int>& Lst_SuhoIndex) {
  for (auto& [group, list] : Dic_SuhoRank_SuhoIndex) removeAll(list, Lst_SuhoIndex);
  dropEmpty(Dic_SuhoRank_SuhoIndex);
  settle(Icon::Pet);
}

void BadgeManager_New::TransformList_Update(const std::vector<int>& List_iIndex, bool bIsAdd) {
  changeAll(Dic_TransformRank_Index, List_iIndex, bIsAdd,
            TextDataHolder::GetTextData_TransformInfo().m_dicTextData_TransformInfo,
            &_TextData_TransformInfo::iTransform_Class);
  settle(Icon::Transform);
  redraw(K::UICon_Transform);
}
void BadgeManager_New::TransformList_Update(int iIndex, bool bIsAdd) {
  TransformList_Update(std::vector{iIndex}, bIsAdd);
}
void BadgeManager_New::Update_Transform_BadgeOff(const NewPieces& dic_Check_TransformIndex) {
  forget(Dic_TransformRank_Index, dic_Check_TransformIndex);
  settle(Icon::Transform);
}

void BadgeManager_New::EightStorn_Update(const std::vector<int>& List_iIndex, bool bIsAdd) {
  changeAll(Dic_EightStorn_Index, List_iIndex, bIsAdd,
            TextDataHolder::GetTextData_EightStoneInfo().m_dicTextData_EightStoneInfo,
            &_TextData_EightStoneInfo::iES_Grade);
  EightStone_Update_After(true);
}
void BadgeManager_New::EightStorn_Update(int iIndex, bool bIsAdd) { EightStorn_Update(std::vector{iIndex}, bIsAdd); }
void BadgeManager_New::EightStone_Update_After(bool NeedUIConUpdate) {
  const TextData_EightStoneInfo& stones = TextDataHolder::GetTextData_EightStoneInfo();
  BlackEightStone_On = WhiteEightStone_On = false;
  for (const auto& [grade, list] : Dic_EightStorn_Index)
    for (int index : list) {
      const auto* stone = stones.m_dicTextData_EightStoneInfo.find(index);
      BlackEightStone_On |= stone && stone->iES_Type == 0;
      WhiteEightStone_On |= stone && stone->iES_Type == 1;
    }
  settle(Icon::EightStorn);
  if (NeedUIConUpdate) redraw(K::UICon_EightStone);
}
void BadgeManager_New::Update_EightStorn_BadgeOff(const NewPieces& dic_Check_EightIndex) {
  forget(Dic_EightStorn_Index, dic_Check_EightIndex);
  EightStone_Update_After(false);
}

void BadgeManager_New::ZodiacStone_Update(const std::vector<int>& List_iIndex, bool bIsAdd) {
  changeAll(Dic_ZodiacStone_Index, List_iIndex, bIsAdd,
            TextDataHolder::GetTextData_ZodiacStoneInfo().m_dicTextData_ZodiacStoneInfo,
            &_TextData_ZodiacStoneInfo::iGrade);
  ZodiacStone_Update_After(true);
}
void BadgeManager_New::ZodiacStone_Update(int iIndex, bool bIsAdd) { ZodiacStone_Update(std::vector{iIndex}, bIsAdd); }
void BadgeManager_New::ZodiacStone_Update_After(bool NeedUIConUpdate) {
  settle(Icon::ZodiacStone);
  if (NeedUIConUpdate) redraw(K::UICon_ZodiacStone);
}
void BadgeManager_New::Update_ZodiacStone_BadgeOff(const NewPieces& dic_Check_ZodiacIndex) {
  for (const auto& [grade, indexes] : dic_Check_ZodiacIndex) Dic_ZodiacStone_Index.erase(grade);
  ZodiacStone_Update_After(false);
}
