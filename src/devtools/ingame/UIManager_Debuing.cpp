#include "devtools/ingame/UIManager_Debuing.h"

#include "core/DeveloperTools.h"
#include "core/GameOption.h"
#include "core/Hub.h"
#include "core/MapState.h"
#include "core/PlayerState.h"
#include "core/Switches.h"
#include "data/TableRow.h"
#include "data/settings/TextData_Define.h"
#include "devtools/MemoryPanel.h"
#include "devtools/Tools.h"
#include "devtools/ingame/TestChange.h"
#include "engine/base/TextUnits.h"
#include "engine/scene/Scenes.h"
#include "features/chat/UICon_Chat.h"
#include "features/events/games/YutnoriManager.h"
#include "features/friends/Relations.h"
#include "startup/SceneProcess.h"
#include "startup/definitions/CharacterManage.h"
#include "ui/framework/UIManager.h"
#include "world/characters/NPC.h"
#include "world/characters/PC.h"
#include "world/characters/Persona.h"
#include "world/control/PlayerControl.h"
#include "world/effects/SimpleShaker.h"
#include "world/effects/Strokes.h"
#include "world/map/MapLights.h"
#include "world/map/MapObject.h"
#include "world/objects/FieldMessages.h"
#include "world/objects/FieldObjectManage.h"
#include "world/render/PostProcessManage.h"

namespace {
State<Ref<UIManager_Debuing>> panel = freshPerRun;

// One of the player's features steps on; the server is asked to let him look so.
void tryOn(int groupJob, int grade, int job, int sex) {
  const auto* me = FieldObjectManage::me<Persona>();
  if (!me) return;
  const auto step = [](int value, int by, int first, int last) { return value + by > last ? first : value + by; };
  NetworkProcess::SendTestChangeCharctor(step(me->groupJob_4725K, groupJob, 0, 1), step(int(me->_Job), job, 1, 4),
                                         step(int(me->grade_4725K), grade, 1, 19), step(int(me->sex), sex, 0, 1));
  NetworkProcess::SendMoveTypeChange(int(MovementType::Walking));
}
NPC* chosen() { return dynamic_cast<NPC*>(PlayerControl::targetclickable.get()); }

// What lies over the map: its fog with the weather's, or all else that its content brings.
std::vector<Ref<SceneObject>> overMap(bool fog) {
  std::vector<Ref<SceneObject>> found;
  const auto take = [&](const Ref<SceneObject>& one) {
    if (one && (one->name.find("Fog") != std::string::npos) == fog) found.push_back(one);
  };
  for (const auto& [name, weather] : GameMain::dic_WeatherEff) take(weather);
  if (const MapObject* map = MapObject::now()) std::for_each(map->effects.begin(), map->effects.end(), take);
  return found;
}
}  // namespace

void UIManager_Debuing::install() {
  FieldObjectManage::entered.add([](const Clickable&) {
    if (panel) return;
    SceneObject& object =
        SceneObject::create("UIManager_Debuing", UIManager::UIParent[size_t(enum_SortingLayer::UIHighst)].get());
    object.stretch();
    panel = object.add<UIManager_Debuing>();
  });
}
void UIManager_Debuing::memoryPanelShown(bool shown) {
  if (!panel) return;
  panel->FogObjectSet();
  panel->Bebugging_Button.shown(shown);
  if (!shown) panel->Bebugging_Panel.hide();
}
void UIManager_Debuing::onBuilt() {
  label();
  std::vector<std::string> orders = chat::operatorCommands();
  orders.insert(orders.begin(), "명령 고르기");  // what a list shows already can't be chosen from it
  Dropdown_Order.options(orders);
  Dropdown_Order.onChange([this](float order) { Input_Order = order > 0 ? Dropdown_Order.text() + " " : ""; });
}
void UIManager_Debuing::ClickMemory() { UIManager::MemoryUIActive(); }
void UIManager_Debuing::ClickBebuggingButton() {
  Bebugging_Panel.shown(!Bebugging_Panel.shown());
  label();
}
void GameMain::TestUI_OnOff() {
  if (panel) panel->ClickBebuggingButton();
}

void UIManager_Debuing::label() {
  static const char* const lights[] = {"기본값", "라이트 Off", "라이트 On"};
  _Text_LightOnOffOverride = lights[MapLights::forced + 1];
  Fog_Text = fmt::format("현재 Fog_Active  : {}\n 현재 Fog_Shader : {}", bFogActive ? "True" : "False", strShaderName);
  Text_Tutorial = fmt::format("풍경 효과 {}", bTutorial ? "On" : "Off");
  Text_PostProcess = fmt::format("화면 효과 {}", PlayData::_IsPostProcessing == 1 ? "On" : "Off");
  Text_Training = TextDataHolder::GetTextData_Define()._bUseTranningReNewAll ? "새 수련장 규칙" : "옛 수련장 규칙";
  _Text_SKillEffectOptimizet = GameMain::gameOption._bSkillEffectNewOptimization ? "새기능사용중" : "구기능사용중";
}

void UIManager_Debuing::FogObjectSet() {
  constexpr int firstMap = 1;
  if (GameMain::MyMapIndex == firstMap && GameMain::sceneProcess) GameMain::sceneProcess->PostProcess_Change(true);
}

void UIManager_Debuing::Click_MemotyTest_OnOff() { _obj_MemoryTest->setActive(!_obj_MemoryTest->activeSelf()); }
void UIManager_Debuing::Click_ClearMemory() {
  GameMain::pcManage.ClearDic();
  callLater("MemoryClear", 1, GameMain::GMMemoryClear);
}
void UIManager_Debuing::OnClick_SKillEffectOptimize_New() {
  bool& option = GameMain::gameOption._bSkillEffectNewOptimization;
  option = !option;
  label();
}
void UIManager_Debuing::Click_LightOnOff() {
  MapLights::force(MapLights::forced == 1 ? -1 : MapLights::forced + 1);
  label();
}
void UIManager_Debuing::OnClickFogActive() {
  bFogActive = !bFogActive;
  for (const Ref<SceneObject>& fog : overMap(true)) fog->setActive(bFogActive);
  label();
}
void UIManager_Debuing::OnClickFogShader() {
  bShader = !bShader;
  strShaderName = bShader ? "Fog_Mobile" : "Fog_Kripto";
  for (const Ref<SceneObject>& fog : overMap(true))
    for (Strokes* drawn : fog->allBelow<Strokes>())
      for (Stroke& one : drawn->strokes) one.shape = bShader ? StrokeShape::Glow : StrokeShape::Smoke;
  label();
}
void UIManager_Debuing::OnClickTuotorial() {
  bTutorial = !bTutorial;
  if (GameMain::sceneProcess) GameMain::sceneProcess->PostProcess_Change(bTutorial);
  for (const Ref<SceneObject>& effect : overMap(false)) effect->setActive(bTutorial);
  label();
}
void UIManager_Debuing::OnClickPostProcess() {
  PlayData::_IsPostProcessing = 1 - PlayData::_IsPostProcessing;
  label();
}

void UIManager_Debuing::DefineChange() {
  bool& renewed = TextDataHolder::GetTextData_Define()._bUseTranningReNewAll;
  renewed = !renewed;
  label();
}

void UIManager_Debuing::Click_Panel_OnOff() {
  skillFrame_Tester->Click_Panel_OnOff();
  Bebugging_Panel.hide();
}

void UIManager_Debuing::ClickLogFile() {
  if (const Ref<LogHandler> writer = Scenes::findComponent<LogHandler>())
    writer->object().destroy();
  else
    SceneObject::create("LogHandler").add<LogHandler>();
}
void UIManager_Debuing::ClickFrames() {
  bool& shown = GameMain::gameOption.OnViewDebug;
  shown = !shown;
}

void UIManager_Debuing::AllUIOpen() { GameMain::AllUIOpen(); }
void UIManager_Debuing::DicUIAllCliar() { GameMain::DicUIAllCliar(); }
void UIManager_Debuing::ClickChecks() {
  LogLines->show();
  GameMain::Editor_Check_PCInfo();
  GameMain::CheckTextdata();
  GameMain::CheckInfinityScroll();
  GameMain::FindPcIndexTest();
}
void UIManager_Debuing::ClickOrder() { chat::operatorCommand("/GM " + Input_Order.text()); }
void UIManager_Debuing::GetItem() {
  constexpr int gives = 1, most = 100;
  for (int round = std::min(devtools::written<int>(RepeatTime).value_or(1), most); round > 0; --round)
    for (const std::string_view one : split(Lst_easyGetItems.text(), " ")) {
      const auto words = split(one, "x");
      const int count = words.size() > 1 ? numberOr<int>(words[1], 1) : 1;
      if (const int item = numberOr<int>(words[0], 0); item != 0)
        NetworkProcess::SendGMChat(gives, item, std::clamp(count, 0, most), -1, {});
    }
}
void UIManager_Debuing::Test_RequestUserBlockList() { NetworkMain::GetBlockList(); }
void UIManager_Debuing::ShowCurSetting() {
  for (const auto& [channel, name] : namesOf(enum_ChatType{}))
    Log::log("{} : {}", name, chat::shows(enum_ChatType(channel)));
}
void UIManager_Debuing::ChangeChar_Test() { GameMain::ChangeChar_Test(); }
void UIManager_Debuing::Click_GroupJob() { tryOn(1, 0, 0, 0); }
void UIManager_Debuing::Click_Grade() { tryOn(0, 1, 0, 0); }
void UIManager_Debuing::Click_Job() { tryOn(0, 0, 1, 0); }
void UIManager_Debuing::Click_Sex() { tryOn(0, 0, 0, 1); }
void UIManager_Debuing::SimpleShaker_MsgTest() {
  const auto* me = FieldObjectManage::me<Character>();
  if (me && me->shaker) me->shaker->WriteMessage({"하나", "둘", "셋"}, 0.1f);
}
void UIManager_Debuing::YutnotiTestAuto() {
  if (auto* const board = shownPage<YutnoriManager>()) board->YutnotiTestAuto();
}
void UIManager_Debuing::ClickYutPlaying() {
  YutnoriManager::bYutPlaying = !YutnoriManager::bYutPlaying;
  if (auto* const board = shownPage<YutnoriManager>()) board->fill();
}
void UIManager_Debuing::NPCAttack() {
  if (NPC* npc = chosen()) npc->Attack({.tile = {npc->finaltilexy.x - 1, npc->finaltilexy.y - 1}});
}
void UIManager_Debuing::TestValPos() {
  const auto words = split(Input_Tile.text(), " ");
  NPC* const npc = chosen();
  if (!npc || words.size() != 2) return;
  npc->finaltilexy = {numberOr<int>(words[0], npc->finaltilexy.x), numberOr<int>(words[1], npc->finaltilexy.y)};
  npc->InitPosition(npc->finaltilexy);
}
void UIManager_Debuing::NPCDie() {
  if (NPC* npc = chosen()) npc->Die(0, false);
}
