#include "features/companions/CompanionKind.h"

#include "core/Player.h"
#include "core/Settings.h"
#include "core/Texts.h"
#include "data/companions/TextData_SinSuCollectionInfo.h"
#include "data/companions/TextData_SinSuInfo.h"
#include "data/companions/TextData_TransformCollectionInfo.h"
#include "data/companions/TextData_TransformInfo.h"
#include "features/companions/Companions.h"
#include "ui/services/TextManage.h"
#include "world/characters/PC.h"
#include "world/objects/FieldObjectManage.h"

namespace {
PC* me() { return FieldObjectManage::myPC.get(); }

CompanionKind::Traits beast(int piece) {
  const auto* row = TextDataHolder::GetTextData_SinSuInfo().GetTextdata(piece);
  if (!row) return {};
  return {row->iSinSu_AttackType, -1, MODEL_TYPE::PET, row->strSinSu_Model.empty() ? "" : row->strSinSu_Model[0]};
}
CompanionKind::Traits form(int piece) {
  const auto* row = TextDataHolder::GetTextData_TransformInfo().m_dicTextData_TransformInfo.find(piece);
  if (!row) return {};
  const bool own = piece == ownBody && me();
  return {row->iTransform_AttackType, row->iTransform_Job, MODEL_TYPE::PC,
          own ? TextManage::GetModelName(int(me()->_Job), int(me()->_Gender)) : row->strTransform_Model};
}

void hideBeast(bool hides) {
  if (std::exchange(me()->showSinsu, hides) == hides) return;
  hides ? me()->ClearSetSummonSinSu() : me()->ShowSinsuAppear();
}
void hideForm(bool hides) {
  PC& who = *me();
  if (std::exchange(who.showTrans, hides) == hides || who.transformInfo.iTransformID == 0) return;
  if (hides)
    who.RevertCharTransform(who.unique, who.pcOriginIndex);
  else
    who.CharTransform(who.transformInfo.iTransformID, who.transformInfo.iSkinID, who.unique, 0, PCGrade_4725K::Null);
}

template <class Held>
const OrderedMap<int, int>* blessingOf(const Held& held, int piece) {
  const auto* its = held.find(piece);
  return its ? &its->dic_SinSungStat : nullptr;
}

const auto& beastBook() { return TextDataHolder::GetTextData_SinSuCollectionInfo(); }
const auto& formBook() { return TextDataHolder::GetTextData_TransformCollectionInfo(); }
std::vector<CompanionKind::Entry> beastEntries() {
  std::vector<CompanionKind::Entry> all;
  for (const auto& [index, row] : beastBook().m_dicTextData_SinSuCollectionInfo)
    all.push_back({index, row.iSinSuCollection_Class, row.strSinSuCollection_Name, row.List_SinSuCollectionCondition,
                   row.dicSinSuCollection_Stat});
  return all;
}
std::vector<CompanionKind::Entry> formEntries() {
  std::vector<CompanionKind::Entry> all;
  for (const auto& [index, row] : formBook().m_dicTransformCollectionInfo)
    all.push_back({index, row.iTransformCollection_Class, row.strTransformCollection_Name,
                   row.List_TransformCollectionCondition, row.dicTransformCollection_Stat});
  return all;
}

const CompanionKind& beasts() {
  static const CompanionKind one{
      .type = GachaType::SUHO,
      .number = enum_SinsungType::Sinsu,
      .power = ContentsPower::Suho,
      .hidden = Setting::HidesOwnSinsu,
      .charm = 30029,
      .guide = 3,
      .pity = {RewardType::Suho, RewardType::Suho_Confirmed},
      .call = "소환",
      .sendAway = "소환 해제",
      .none = "없음",
      .filterTakesAll = true,
      .filterRings = true,
      .tellsOfNone = true,
      .comparesInUse = true,
      .traits = beast,
      .book = beastEntries,
      .attained = []() -> const std::vector<int>& { return GameMain::listSinSu_SuJibAttain; },
      .bookHasEvent = [] { return beastBook().IsSujibEvent; },
      .bookTitle = [] { return std::string("수호 수집 효과"); },
      .inUse = player::beast,
      .worn = [] { return int(GameMain::_iSinsu_SkinIndex); },
      .blessing = [](int piece) { return blessingOf(GameMain::dicSinSu_HoldData, piece); },
      .fresh = []() -> const BadgeManager_New::NewPieces& { return BadgeManager_New::Dic_SuhoRank_SuhoIndex; },
      .redrawWaits = [] { return bool(BadgeManager_New::_bisHasSuhoRedraw); },
      .seen =
          [](const BadgeManager_New::NewPieces& pieces) {
            std::vector<int> all;
            for (const auto& [grade, some] : pieces) all.insert(all.end(), some.begin(), some.end());
            BadgeManager_New::Update_Suho_BadgeOff(all);
          },
      .use =
          [](int piece, bool ends) {
            NetworkMain::SuhoSelect(ends ? companions::sendsAway : companions::calls, ends ? 0 : piece);
          },
      .hide = hideBeast};
  return one;
}
const CompanionKind& forms() {
  static const CompanionKind one{
      .type = GachaType::TRANSFORM,
      .number = enum_SinsungType::Transform,
      .power = ContentsPower::Transform,
      .hidden = Setting::HidesOwnTransform,
      .charm = 30030,
      .guide = 4,
      .pity = {RewardType::Transform},
      .call = "둔갑",
      .sendAway = "둔갑 해제",
      .none = "없음",
      .lacks = "UI.Transform.Equip",
      .specialGlows = true,
      .traits = form,
      .book = formEntries,
      .attained = []() -> const std::vector<int>& { return GameMain::listTransform_SuJibAttain; },
      .bookHasEvent = [] { return formBook().IsSujibEvent; },
      .bookTitle = [] { return tr("UI.Transform.Collection"); },
      .inUse = player::otherBody,
      .worn = [] { return int(GameMain::_iTransform_SkinIndex); },
      .blessing = [](int piece) { return blessingOf(GameMain::dicTransform_HoldData, piece); },
      .fresh = []() -> const BadgeManager_New::NewPieces& { return BadgeManager_New::Dic_TransformRank_Index; },
      .redrawWaits = [] { return bool(BadgeManager_New::_bisHasTransformRedraw); },
      .seen = [](const BadgeManager_New::NewPieces& pieces) { BadgeManager_New::Update_Transform_BadgeOff(pieces); },
      .use = [](int piece, bool ends) { NetworkMain::SinSu_Summon(ends ? 4 : 3, piece); },
      .hide = hideForm};
  return one;
}
}  // namespace

const CompanionKind& companionKind(GachaType type) { return type == GachaType::SUHO ? beasts() : forms(); }

int CompanionKind::grade(int piece) const {
  const int its = cards().grade(piece);
  return its == 0 ? specialGrade : its;
}
