#include "engine/ui/Authored.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/Taps.h"

#include "startup/CoversWall.h"
#include "ui/services/LocManager.h"
#include "ui/services/NoticeAlarmManager.h"
#include "ui/services/SceneParts.h"
#include "ui/services/SmallServices.h"
#include "ui/widgets/Buttons.h"
#include "ui/widgets/Cooldowns.h"
#include "ui/widgets/Display.h"
#include "ui/widgets/Fading.h"
#include "ui/widgets/InputExtensions.h"
#include "ui/widgets/Masks.h"
#include "ui/widgets/SimpleTimed.h"
#include "ui/widgets/TextMotion.h"
#include "ui/widgets/Timed.h"
#include "ui/widgets/TrailHighlighting.h"

// Layouts put these on their objects.

// --- there only at times
AUTHORED(ClosedControler)
AUTHORED(DefineCheck, strDefine)
AUTHORED(DelayOff, _DelayTime)
AUTHORED(SimpleFadeIn, fadeInSpeed, fadeInHold)
AUTHORED(SimpleImageFadeIn, fadeInSpeed, fadeInHold)
AUTHORED(SimpleWait, fWait)
AUTHORED(TimeOff, fTime)
AUTHORED(TimeOnOff, fTime)
AUTHORED(WaitAndFadeOut_CanvasGroup, fWaitTime, fAlphaTime)

// --- buttons and fields
AUTHORED(BasescreenButtonPressEff, pressDistance)
AUTHORED(Button_Type2_Effect)
AUTHORED(Button_Type3_Effect)
AUTHORED(ClearCover)
AUTHORED(InputFieldCheck, iLimitByte)
AUTHORED(LocManager)
AUTHORED(MouseOverFeedback)
AUTHORED(SimpleVerticalCoolManager, fCoolTime)
AUTHORED(ToggleTextColorSetter, _onColor, _offColor)

// --- what moves, sounds and covers
AUTHORED(AlarmTextRolling, rollingSpeed)
AUTHORED(BlurOnOff, _bUIRemove, _bUIBlur)
AUTHORED(Breathes, seconds, faintest)
AUTHORED(CoversWall, shape)
AUTHORED(EffectMaskSetting, delayTime)
AUTHORED(FitsHeight, needs)
AUTHORED(HideTilemapColliderOnPlay)
AUTHORED(LoadingScript, timeStep, oneStepAngle)
AUTHORED(MoreBelow, arrow)
AUTHORED(MovingString, MaxWidth)
AUTHORED(ObjectRotatePlay, _RotateVector3)
AUTHORED(PassingLight, least)
AUTHORED(RunsAlong)
AUTHORED(SetClassAniController, Rank)
AUTHORED(SimpleSoundPlay, soundname, PlayOnWake, PlayOnDisable, Delay)
AUTHORED(SpriteMaskSetter)
AUTHORED(SpriteSizeCorrect, m_fTargetSizeY)
AUTHORED(TextFitter, widest)
AUTHORED(TrailHighlighting, nMaxElement, nEleSizeX, nEleSizeY, fSqureSizeX, fSqureSizeY, fSpeed, fSecPerFrm, nGroup)
AUTHORED(UsesHeight, high)
