#include "features/zodiac/UICon_ZodiacStone.h"

#include "core/Buffs.h"
#include "core/PlayData.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/base/Lists.h"
#include "features/draws/Draws.h"
#include "ui/dialogs/Questions.h"
#include "ui/widgets/PowerText.h"

SCREEN(UICon_ZodiacStone, UICon_ZodiacStone, Full, UIMiddle, 0)

namespace {
const CardKind& kind() { return cardKind(GachaType::ZODIAC); }
}  // namespace

void ZodiacStoneIcon::SetIcon(int stone, bool large) {
  const auto* its = zodiac::row(stone);
  iIndex = its ? stone : 0;
  iGrade = its ? its->iGrade : 0;
  object().setActive(its);
  if (!its) return;
  Image_ZodiacStone.sprite(large ? its->strStoneImageName : its->strIconName);
  Image_GradeBack.sprite(TextDataHolder::GetTextData_ItemInfo().GetBackGround_SpriteString_Rank(its->iGrade));
}
void ZodiacStoneIcon::ClickIcon() { above<UICon_ZodiacStone>(*this).ClickIcon(*this); }

// --- syntheses

void ZodiacSynthesisCon::onBuilt() {
  SynthesisPanel::onBuilt();
  Obj_SkipCheckMark.hide();
}
void ZodiacSynthesisCon::ClickSynthesis() {
  if (Obj_SkipCheckMark.shown()) return Synthesis();
  ask(*this, "합성을 진행하시겠습니까?", [this] { Synthesis(); });
}
void ZodiacSynthesisCon::send(std::span<const int> order) { NetworkMain::SynthesisZodiac(order); }

// --- the screen

void UICon_ZodiacStone::onBuilt() {
  infinitScroll->fSpacing = 10;
  infinitScroll.fill([this](ListItem_ZodiacStone& row, int i) { fill(row, listed_[size_t(i)]); });
  SubTab[grades - 1].hide();
  SynthesisCon->changed = [this] { draw(); };
  showPower(*this, _Text_Power, ContentsPower::ZodiacStone);
}

void UICon_ZodiacStone::fill() {
  showTab(Change);
  Eff_Active.hide();
  callLater("EffOn", 0.5, [this] { Eff_Active.show(); });
  OnBadges();
  NetworkMain::SendRedrawList(kind().redraw, 0);
  draws::askFailures(kind().pity);
}
void UICon_ZodiacStone::ClickClose() {
  if (!InfoCon->settles()) Close();
}
void UICon_ZodiacStone::Close() {
  const bool wasShown = activeSelf();
  UICon::Close();
  if (!wasShown) return;
  BadgeManager_New::Update_ZodiacStone_BadgeOff(std::exchange(seen_, {}));
  PlayData::buffsChanged.tell();
}
void UICon_ZodiacStone::OnBadges() {
  _obj_BadgeParent_MainTab_Info.shown(!BadgeManager_New::Dic_ZodiacStone_Index.empty());
  _obj_BadgeParent_MainTab_Redraw.shown(BadgeManager_New::_bisHasZodiacStoneRedraw);
}

void UICon_ZodiacStone::ClickMainTab(int tab) {
  if (!InfoCon->settles() && tab != tabs_.picked()) showTab(tab);
}
void UICon_ZodiacStone::showTab(int tab) {
  if (!tabs_.pick(tab)) return;
  InfoCon->object().setActive(tab == Change);
  SubTabCon.shown(tab != Confirm);
  InvenCon.shown(tab != Confirm);
  SynthesisCon->hide();
  RedrawCon->hide();
  choose(0, false);
  if (tab == Confirm) return RedrawCon->Open(GachaType::ZODIAC);
  if (tab == Synthesis) SynthesisCon->Open();
  if (tab == Change) InfoCon->SetInfo();
  ClickSubTab(0);
}

// --- the list

void UICon_ZodiacStone::ClickSubTab(int tab) {
  if (tab >= int(grades) - 1 || !grades_.pick(tab)) return;
  if (combines())
    SynthesisCon->grade = tab == 0 ? 0 : 7 - tab;
  else
    choose(0, false);
  listed_ = stones();
  infinitScroll.count(listed_.size());
  Obj_NoneList.shown(listed_.empty());
  BadgeManager_New::Update_ZodiacStone_BadgeOff(std::exchange(seen_, {}));  // the list shows them
  OnBadges();
}
std::vector<int> UICon_ZodiacStone::stones() const {
  const auto& table = TextDataHolder::GetTextData_ZodiacStoneInfo();
  const int wanted = grades_.picked() == 0 ? 0 : 7 - grades_.picked();
  std::vector<int> all, missing;
  for (int grade = 6; grade > 0; --grade) {
    if (wanted != 0 && grade != wanted) continue;
    for (const auto* stone : table.GetZodiacIndexWithRank(grade))
      if (!combines() || SynthesisCon->spare(stone->iIndex) > 0) all.push_back(stone->iIndex);
    for (const auto* stone : table.GetZodiacIndexWithRank_NoneCollect(grade))
      if (!combines() && kind().held(stone->iIndex) == 0) missing.push_back(stone->iIndex);
  }
  all.insert(all.end(), missing.begin(), missing.end());
  return all;
}
void UICon_ZodiacStone::fill(ListItem_ZodiacStone& row, int stone) {
  const int held = kind().held(stone), spare = combines() ? SynthesisCon->spare(stone) : held - 1;
  row.DataKey = stone;
  row.Icon->SetIcon(stone);
  row.Text_StoneCount = spare > 0 ? std::to_string(spare) : "";
  row.Img_None.shown(held == 0);
  row.Filter.shown(!combines() && zodiac::isSet(stone));
  const int grade = row.Icon->iGrade;
  const auto fresh = BadgeManager_New::Dic_ZodiacStone_Index.get(grade);
  const bool isNew = holds(fresh, stone);
  row._obj_Badge_Parent_ListItem_ZodiacStone.shown(isNew);
  if (isNew) seen_[grade] = fresh;
}
void UICon_ZodiacStone::draw() {
  if (tabs_.picked() == Confirm) return;
  listed_ = stones();
  infinitScroll.keep(listed_.size());
  infinitScroll.refresh();
  Obj_NoneList.shown(listed_.empty());
}

// --- setting

void UICon_ZodiacStone::choose(int stone, bool inPlace) {
  chosen_ = stone;
  chosenInPlace_ = inPlace;
  infinitScroll.choose(stone != 0 && !inPlace ? std::optional<int64_t>(stone) : std::nullopt);
  InfoCon->ClickSlotItem(stone);
  InfoCon->SelectGahoCon->hide();
  EffectCon.shown(stone == 0);
  stone != 0 ? SettingCon->SetStat(stone) : SettingCon->hide();
}
void UICon_ZodiacStone::ClickIcon(ZodiacStoneIcon& icon) {
  const int stone = icon.iIndex;
  if (stone == 0 || InfoCon->settles()) return;
  if (combines()) return void(SynthesisCon->add(stone));
  const bool inPlace = bool(icon.object().getAbove<ZodiacEffectCon>());
  if (stone != chosen_ || inPlace != chosenInPlace_) return choose(stone, inPlace);
  tappedInto_ = zodiac::row(stone)->iType - 1;
  SettingCon->ClickSet();
  if (kind().held(stone) > 0) choose(0, false);
}
void UICon_ZodiacStone::DequipAll() {
  if (InfoCon->settles()) return;
  for (int place = 0; place <= zodiac::blessing; ++place)
    if (zodiac::setIn(place) != 0) NetworkMain::RegistZodiacStone(place, 0);
}
void UICon_ZodiacStone::showSet(const std::vector<int>& fresh, bool blessed) {
  if (InfoCon->settles() || tabs_.picked() != Change) return;  // they come one after another
  showTab(Change);
  const int tapped = std::exchange(tappedInto_, -1);
  for (const int place : fresh)
    if (place == tapped) InfoCon->shine(place);
  if (blessed) InfoCon->Obj_GahoEff.hide(), InfoCon->Obj_GahoEff.show();
}

void UICon_ZodiacStone::Click_ChangeGahoButton() {
  if (InfoCon->settles()) return;
  choose(0, false);
  EffectCon.hide();
  InfoCon->SelectGahoCon->Open(InfoCon->blessings(), zodiac::setIn(zodiac::blessing));
}
void UICon_ZodiacStone::CloseGaho() { choose(0, false); }
