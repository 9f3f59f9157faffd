#include "features/status/older/OlderBuffs.h"

#include "core/PlayData.h"
#include "core/PlayerState.h"
#include "data/books/TextData_BuJeogInfo.h"
#include "data/companions/TextData_HorseInfo.h"
#include "engine/base/Random.h"
#include "ui/Helpers.h"
#include "ui/services/FadeInOutManager.h"
#include "ui/widgets/Cooldowns.h"
#include "world/characters/Condition.h"
#include "world/map/MyPlace.h"
#include "world/objects/FieldObjectManage.h"
#include "world/sound/Interlude.h"
#include "world/sound/SoundService.h"

static const _TextData_BuJeogInfo* talismanRow(int index) {
  return TextDataHolder::GetTextData_BuJeogInfo().m_dicTextData_BuJeogInfo.find(index);
}

namespace {
// What others make of his name.
class TendencyRow : public IBuff_Base {
 public:
  Sprite GetSprite() const override { return {.name = "glyph.person"}; }
  std::string GetName() const override { return "성향"; }
  std::string GetExplain() const override { return grouped(PlayData::Tendency); }
  enum_SmallBuffType BuffType() const override { return enum_SmallBuffType::PK_Grade; }
  int i32Index() const override { return 0; }
  bool bHasBuff() const override { return true; }
  bool bPassive() const override { return true; }
};
}  // namespace

std::vector<SharedBuff> BuffListUIContainer::ofTab(int tab) const {
  std::vector<SharedBuff> buffs = UICon_Buff::ofTab(tab);
  const auto* me = FieldObjectManage::me<Condition>();
  if (tab == 1) buffs.push_back(std::make_shared<TendencyRow>());
  if (tab != 0 || !me) return buffs;
  for (const auto& [index, applied] : me->dicApplyBuJeog) {
    const auto* row = talismanRow(index);
    auto buff =
        std::make_shared<csSmallBuff>(enum_SmallBuffType::BuJeog, index, Sprite{.name = row ? row->strBuJeog_Icon : ""},
                                      row ? row->strBuJeog_Name : "", 0.0f, 0.0f);
    buff->_fEndTime = applied.fEndTime;
    buff->_fStartTime = applied.fEndTime - float(applied.uRemainTime);
    buffs.push_back(buff);
  }
  return buffs;
}

void BuJeogUIContainer::SelectGrade(int iGrade) {
  SelectedGrade = iGrade;
  usable(Button_Back, true);
  SelectGradeList.hide();
  ListByGrade.show();
  readFromTop(*this);
}

void ListItem_BuJeog::WholeCoolTime(float fRemain, float fCool) {
  auto& cover = Image_WholeCool.object().need<SimpleSlider_Cool>();
  cover._bObjOff_When_CoolOff = true;
  Image_WholeCool.show();
  cover.ActiveSet(fRemain, fCool);
}

// --- the result

void CombineCard::SetCard(int piece) {
  piece_ = piece;
  turning_.stop();
  Image_Icon.hide();
  Text_Name.hide();
  show();
}
void CombineCard::ClickResult() {
  if (Image_Icon.shown()) return;
  Image_Icon.show();
  turning_ = start(turn());
}
Routine CombineCard::turn() {
  constexpr int icons = 30;
  const std::vector<int> pieces = all();
  for (int i = 0; i < icons && !pieces.empty(); ++i) {
    Image_Icon.sprite(face(pieces[size_t(Random::below(int(pieces.size())))]).icon);
    co_await seconds(0.1);
  }
  CardChangeEffEnd();
}
void CombineCard::CardChangeEffEnd() {
  if (isOpen()) return;
  turning_.stop();
  const Face its = face(piece_);
  Image_Icon.sprite(its.icon);
  Text_Name = its.name;
  if (its.grade > 0) UIManager::SetTextColor(UIManager::Get_enum_TextColor_Rank(its.grade), Text_Name);
  Image_Icon.show();
  Text_Name.show();
  opened();
}

std::vector<int> ListItem_HorseCombineResult::all() const {
  return TextDataHolder::GetTextData_HorseInfo().m_dicTextData_HorseInfo.keys();
}
CombineCard::Face ListItem_HorseCombineResult::face(int horse) const {
  const auto* row = TextDataHolder::GetTextData_HorseInfo().m_dicTextData_HorseInfo.find(horse);
  return row ? Face{row->strHorse_Icon, row->strHorse_Name} : Face{};
}
std::vector<int> BuJeogCombineResult::Card::all() const {
  return TextDataHolder::GetTextData_BuJeogInfo().m_dicTextData_BuJeogInfo.keys();
}
CombineCard::Face BuJeogCombineResult::Card::face(int talisman) const {
  const auto* row = talismanRow(talisman);
  return row ? Face{row->strBuJeog_Icon, row->strBuJeog_Name, row->iBuJeog_Grade} : Face{};
}
void BuJeogCombineResult::Card::opened() { above<BuJeogCombineResult>(*this).EachCardEnd(); }

void BuJeogCombineResult::ResultStart(const std::vector<int>& talismans) {
  show();
  GameMain::interruptMusic("Vovadu_M_Enchant");
  resultCnt = 0;
  for (size_t i = 0; i < ListItem_BuJeogCombineResult.size(); ++i) {
    const int talisman = i < talismans.size() ? talismans[i] : 0;
    ListItem_BuJeogCombineResult[i].hide();
    if (talisman == 0) continue;
    ListItem_BuJeogCombineResult[i].SetCard(talisman);
    ++resultCnt;
  }
  Text_ConfirmOrNext = tr(remainMaterialCnt > 3 ? "UI.Confirm.Security.Next" : "UI.ConFirm.Check");
  usable(Text_ConfirmOrNext, resultCnt == 0);
  usable(Button_AllOpen, false);
  FadeInOutManager* fade = FadeInOutManager::get();
  const auto clear = [self = Ref(this)] {
    if (self) usable(self->Button_AllOpen, self->resultCnt > 0);
  };
  fade ? fade->StartFadeIn(0.75f, colors::white, {}, clear) : clear();
}
void BuJeogCombineResult::AllOpen() {
  for (const auto& card : ListItem_BuJeogCombineResult)
    if (card->activeSelf()) card->CardChangeEffEnd();
}
void BuJeogCombineResult::EachCardEnd() {
  if (--resultCnt > 0) return;
  usable(Text_ConfirmOrNext, true);
  usable(Button_AllOpen, false);
}
void BuJeogCombineResult::Close() {
  if (!activeSelf()) return;
  hide();
  GameMain::resumeMusic();
}
