#include "features/castle/CastleNotices.h"

#include "core/PlayerState.h"
#include "data/settings/TextData_Define.h"
#include "engine/base/Clock.h"
#include "engine/scene/Tween.h"
#include "startup/definitions/MapManage.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/framework/UIManager.h"
#include "ui/services/SimpleAlarmManager.h"
#include "ui/widgets/Fading.h"
#include "world/sound/SoundService.h"
#include "world/sound/UISoundManager.h"

WINDOW(UICon_Confirm_CastleMsg, UICon_Confirm_CastleMsg, Small, UIHigh, 1000)
WINDOW(UICon_Confirm_BossAppearMsg, UICon_Confirm_BossAppearMsg, Small, UIHigh, 1000)
WINDOW(UICon_Confirm_CastleEnd, UICon_Confirm_CastleEnd, Small, UIHigh, 1000)
OPENS(Confirm_CastleMsg, UICon_Confirm_CastleMsg, Set)
OPENS(Confirm_BossAppearMsg, UICon_Confirm_BossAppearMsg, Set)
OPENS(Confirm_CastleEndMsg, UICon_Confirm_CastleEnd, Set)

namespace {
constexpr Color good{0.02f, 1, 0.11f, 1}, bad{1, 0.4f, 0.4f, 1};

struct Result {
  Color color;
  SoundType sound;
};
constexpr Result results[] = {{good, SoundType::공성_메세지_승리},
                              {bad, SoundType::공성_메세지_패배},
                              {colors::white, SoundType::공성_메세지_무승부}};
const Result* resultOf(CastleMsg_EffType type) {
  return size_t(type) < std::size(results) ? &results[size_t(type)] : nullptr;
}

void arrives(SceneObject& effect, Vec2 from) {  // so many times its size
  Tween::stopAll(effect);
  tween(effect, 0, 1, 0.3, [&effect, from](float t) {
    effect.localScale = {lerp(from.x, 1.0f, t), lerp(from.y, 1.0f, t), 1};
  }).ease(Ease::OutCubic);
}

// Comes and goes softly.
void tell(Widget& banner, Widget& label, const std::string& words, float lasts) {
  constexpr float comes = 0.15f, goes = 0.4f;
  const float whole = lasts + goes;
  WaitAndFadeOut& wait = banner.object().need<WaitAndFadeOut>();
  wait.Text = label.control();
  wait.Set(whole, words);
  Tween::stopAll(banner.object());
  tween(banner.object(), 0, whole, whole,
        [&banner, whole](float now) { banner.alpha(std::min(now / comes, (whole - now) / goes)); })
      .ease(Ease::Linear);
}

std::string_view pictureOf(CastleMsg_ImgType image) {
  static constexpr std::string_view names[] = {
      "SiegeBuff_BackHoe", "SiegeBuff_yellowdragonIcon", "SiegeBuff_JuJagIcon", "SiegeBuff_HyunmooIcon",
      "Siege_SiegeStart",  "Siege_Castle_East",          "Siege_Castle_North"};
  const size_t number = size_t(image) - 1;
  return number < std::size(names) ? names[number] : std::string_view();
}
}  // namespace

bool castle::switchedOff() { return TextDataHolder::GetTextData_Define().text("CastleOnOff") == "0"; }
bool castle::onCastleMap() {
  const MapInfo* map = GameMain::mapManage.GetMapInfo(GameMain::MyMapIndex);
  return map && map->MapType == enum_MapType::CastleMap;
}

void Banner::Open() {
  InitUI();
  object().setLastSibling();
  show();
  OpenSound();
}

void CastleBanner::Set(const std::string& strMsg, bool bError, CastleMsg_EffType _Type, CastleMsg_ImgType _MsgType) {
  if (!wanted() || strMsg.empty() || UIManager::SaveModeCheck) return;
  if (!bError) {
    double& until = dic_SimpleAlarm[strMsg];
    if (Clock::realTime() < until) return;
    until = Clock::realTime() + 3;
  }
  Open();
  madeRoom_ = false;
  onFrame();
  const std::string_view picture = pictureOf(_MsgType);
  Image_Icon.sprite(picture);
  Image_Icon.shown(!picture.empty());
  alarmObj.show();
  showText(strMsg, bError, _Type);
  if (const Result* result = resultOf(_Type)) UISoundManager::StartSound(result->sound);
}

void CastleBanner::onFrame() {
  constexpr float higher = 264;  // a low display has just room for both
  madeRoom_ |= SimpleAlarmManager::isAsked();
  RectTransform.object().placement.position.y = usual_ + (madeRoom_ ? higher : 0);
}

bool UICon_Confirm_CastleMsg::wanted() const { return !castle::switchedOff(); }
void UICon_Confirm_CastleMsg::showText(const std::string& strMsg, bool bError, CastleMsg_EffType _Type) {
  const Result* result = resultOf(_Type);
  Text_TMP.hide();
  text.textColor(result ? result->color : bError ? good : bad);
  tell(alarmObj, text, strMsg, 2);
}
void UICon_Confirm_BossAppearMsg::showText(const std::string& strMsg, bool bError, CastleMsg_EffType _Type) {
  for (Widget& effect : EffCon) effect.hide();
  if (resultOf(_Type)) {
    EffCon[size_t(_Type)].show();  // anew, also after its like
    arrives(EffCon[size_t(_Type)].object(), {0, 1});
  }
  Text_TMP.show();
  Text_TMP.textColor(bError ? good : colors::white);
  tell(alarmObj, Text_TMP, strMsg, 4);
}

void UICon_Confirm_CastleEnd::Set(int iType, const std::string& strMsg) {
  if (castle::switchedOff() || UIManager::SaveModeCheck) return;
  Open();
  for (Widget* effect : {&WinEffect, &LoseEffect, &DrawEffect}) effect->hide();
  Text_CastleEndMsg = strMsg;
  Widget& verdict = iType == 1 ? LoseEffect : iType == 0 && castle::onCastleMap() ? WinEffect : DrawEffect;
  verdict.show();
  arrives(verdict.object(), {1.6f, 1.6f});
  cancelCalls("AutoCastleEnd");
  callLater("AutoCastleEnd", 5, [this] { Close(); });
}
