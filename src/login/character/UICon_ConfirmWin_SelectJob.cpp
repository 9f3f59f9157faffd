#include "login/character/UICon_ConfirmWin_SelectJob.h"

#include "core/PlayerState.h"
#include "core/TextColors.h"
#include "core/Texts.h"
#include "data/characters/TextData_PCInfo.h"
#include "data/skills/TextData_SKillInfo.h"
#include "login/LoginLooks.h"
#include "ui/Toasts.h"
#include "ui/dialogs/Questions.h"
#include "ui/framework/Hooks.h"
#include "ui/framework/UIManager.h"

SCREEN(UICon_ConfirmWin_SelectJob, UICon_ConfirmWin_SelectJob, Small, UIHigh, 0)
WINDOW(UICon_ConfirmWin_Low_3st_JobSelect, UICon_ConfirmWin_Low_3st_JobSelect, Small, UIHigh, 0)

namespace {
bool iAmWoman() {
  const _TextData_PCInfo* me =
      TextDataHolder::GetTextData_PCInfo().m_dicTextData_PCInfo.find(GameMain::MyOriginPcIndex);
  return me && me->PC_Sex == PCSex::Woman;
}
Color yellow() { return UIManager::GetColorByHexadecimal(UIManager::Get_enum_TextColor(enum_TextColor::Yellow)); }
void pickFirst() { toast(tr("UI.SELECT.JOB.MSG.1")); }
}  // namespace

// --- four branches

void UICon_ConfirmWin_SelectJob::fill() {
  static const char* const portraits[] = {"1_Kiin_Ho",   "2_Kiin_Ho",   "3_Kiin_Pae",  "4_Kiin_Pae",
                                          "5_Kiin_Gang", "6_Kiin_Gang", "7_Kiin_Hwan", "8_Kiin_Hwan"};
  for (size_t i = 0; i < branches; ++i) {
    _Ie_Arr_Image_Change[i].stop();
    _Image_Character[i].color(UnSeletedColor);
    showPromoted(_Image_Character[i], portraits[2 * i + iAmWoman()], int(i), iAmWoman());
    _Text_Character_Name[i].textColor(colors::white);
    _TR_Target[i].hide();
  }
  SeletedItem = -1;
}

void UICon_ConfirmWin_SelectJob::ClickCharacter(int index) {
  SeletedItem = index;
  for (int i = 0; i < branches; ++i) {
    _TR_Target[size_t(i)].shown(i == index);
    RoutineHandle& change = _Ie_Arr_Image_Change[size_t(i)];
    change.stop();
    change = start(ColorChange(i == index, i));
  }
}

Routine UICon_ConfirmWin_SelectJob::ColorChange(bool IsOn, int index) {
  Widget &image = _Image_Character[size_t(index)], &name = _Text_Character_Name[size_t(index)];
  const Color from = IsOn ? UnSeletedColor : SeletedColor, to = IsOn ? SeletedColor : UnSeletedColor;
  const Color nameFrom = IsOn ? colors::white : yellow(), nameTo = IsOn ? yellow() : colors::white;
  float t = InverseLerp_Color_Single(from, to, image.color());
  while (t < 1) {
    t += UpT;
    co_await seconds(OnOffTimer);
    image.color(lerp(from, to, clamp01(t)));
    name.textColor(lerp(nameFrom, nameTo, clamp01(t)));
  }
  image.color(to);
  name.textColor(nameTo);
}

float UICon_ConfirmWin_SelectJob::InverseLerp_Color_Single(Color From, Color To, Color Cur) {
  const auto part = [](float from, float to, float now) {
    if (now == to) return 1.0f;
    if (now == from || from == to) return 0.0f;
    return clamp01((now - from) / (to - from));
  };
  return (part(From.r, To.r, Cur.r) + part(From.g, To.g, Cur.g) + part(From.b, To.b, Cur.b) +
          part(From.a, To.a, Cur.a)) /
         4;
}

void UICon_ConfirmWin_SelectJob::ClickConfirm(bool IsOn) {
  if (IsOn && (SeletedItem < 0 || SeletedItem >= branches)) return pickFirst();
  if (const auto answer = _Dele_To_Return) answer(IsOn, SeletedItem);
  Close();
}
void UICon_ConfirmWin_SelectJob::Close() {
  stopRoutines();
  UICon::Close();
}

// --- two ways

void UICon_ConfirmWin_Low_3st_JobSelect::fill() {
  if (!bInit) Init();
  SeletedItem = -1;
}

void UICon_ConfirmWin_Low_3st_JobSelect::Init() {
  const auto explanation = [](const char* key, enum_Specific_Skill skill) {
    std::string text = tr(key);
    if (!text.empty()) text += "\n";
    const TextData_SKillInfo& skills = TextDataHolder::GetTextData_SKillInfo();
    const int* index = skills.m_dicTextData_Specific_SKillInfo_New.find(skill);
    const auto* row = index ? skills.GetBasicSkillData(*index, -1) : nullptr;
    return row ? text + row->Skill_Explain : text;
  };
  _Text_Chensin_Explain = explanation("UI.JobSelect.Low_3st_ExplainMsg_0", enum_Specific_Skill::_3Low_Chunshin);
  _Text_ghost_Explain = explanation("UI.JobSelect.Low_3st_ExplainMsg_1", enum_Specific_Skill::_3Low_Ghishin);
  bInit = true;
}

void UICon_ConfirmWin_Low_3st_JobSelect::ImageSet() {
  constexpr int cheonshin = 4, gwishin = 5;
  showPromoted(_Image_Cheonshin_Man, "11_Cheon_male", cheonshin, false);
  showPromoted(_Image_Cheonshin_WoMan, "12_Cheon_Female", cheonshin, true);
  showPromoted(_Image_Ghishin_Man, "9_Gwi_male", gwishin, false);
  showPromoted(_Image_Ghinshin_WoMan, "10_Gwi_Female", gwishin, true);
  showWay(_Image_Chenshin_Bg, "PC_BackgroundTitle_3st_LowCheon", 0);
  showWay(_Image_ghost_Bg, "PC_BackgroundTitle_3st_LowGwi", 1);
}
void UICon_ConfirmWin_Low_3st_JobSelect::ImageReset() {
  for (Widget* image : {&_Image_Cheonshin_Man, &_Image_Cheonshin_WoMan, &_Image_Ghishin_Man, &_Image_Ghinshin_WoMan,
                        &_Image_Chenshin_Bg, &_Image_ghost_Bg})
    image->noSprite();
}

void UICon_ConfirmWin_Low_3st_JobSelect::ClickWarp(int index) {
  SeletedItem = index;
  if (index != 0 && index != 1) return Close();
  const std::string question = tr("UI.JobSelect.Low_3st_CheckMsg_" + std::to_string(index));
  ask(*this, question, [this, index](bool yes) { ClickConfirm(yes, index); });
}
void UICon_ConfirmWin_Low_3st_JobSelect::ClickConfirm(bool IsOn, int i32SelectIndex) {
  if (IsOn && (i32SelectIndex < 0 || i32SelectIndex > 1)) return pickFirst();
  if (const auto answer = _Dele_To_Return) answer(IsOn, i32SelectIndex);
}
void UICon_ConfirmWin_Low_3st_JobSelect::Close() {
  stopRoutines();
  UICon::Close();
}
