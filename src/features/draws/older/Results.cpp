#include "features/draws/older/Results.h"

#include "core/HudHooks.h"
#include "core/PlayerState.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/base/Random.h"
#include "features/cashshop/older/CashShopUIContainer.h"
#include "features/companions/older/SinSuUIContainer.h"
#include "features/draws/older/Boxes.h"
#include "features/eightstones/older/EightStoneUIContainer.h"
#include "ui/Helpers.h"
#include "ui/dialogs/HeldRewards.h"
#include "ui/framework/OlderWindows.h"
#include "ui/services/FadeInOutManager.h"
#include "world/map/MyPlace.h"
#include "world/sound/Interlude.h"
#include "world/sound/SoundService.h"

bool older::showResult(const CardKind& kind, SummonType how, std::span<const int> pieces, std::function<void()> again) {
  if (!shown<SinSuUIContainer>() && !shown<EightStoneUIContainer>() && !shown<CashShopUIContainer>()) return false;
  if (how == SummonType::Synthesis)
    window<RandomResultUIContainer>().ResultStart(kind, pieces, std::move(again));
  else
    window<UICon_Confirm_Gacha>().ConfirmGacha(kind, how, pieces);
  return true;
}

bool OlderResult::Open(const CardKind& kind, std::string_view music) {
  Open();
  if (!activeSelf()) return false;
  kind_ = &kind;
  UIManager::_bGachaUIOpen = true;
  GameMain::UIOpenSoundControl(false);
  GameMain::interruptMusic(music);
  return true;
}
void OlderResult::Close() {
  const bool wasShown = activeSelf();
  UICon::Close();
  if (!wasShown) return;
  GameMain::UIOpenSoundControl(GameMain::_bUIOpened);
  GameMain::resumeMusic();
  if (kind_->redraw != 0) NetworkMain::SendRedrawList(kind_->redraw, 0);  // a rare one waits there
  draws::changed.tell();
  UIManager::drawScreenClosed();
}

// --- a card

void ListItem_RandomResult::SetCard(const CardKind& kind, int piece) {
  card_ = kind.card(piece).value_or(Card{});
  piece_ = piece;
  constexpr int combinedBeast = 10;
  const bool waits = card_.grade > keptAtOnce;  // to be kept or drawn anew: it isn't his yet
  announced_ = !card_.famous || !isSpecial() || waits ? 0
               : kind.type == GachaType::SUHO         ? combinedBeast
                                                      : kind.announced;
  std::vector<int> others = kind.all();
  constexpr int places = SlotReel::itemCount - 1;
  const int mine = Random::below(places);
  for (int i = 0; i < places; ++i) {
    const auto other = others.empty() ? std::nullopt : kind.card(others[size_t(Random::below(int(others.size())))]);
    const Card& shown = i == mine || !other ? card_ : *other;
    myslot->SetSpriteOne(i, shown.icon, shown.grade);
  }
  myslot->Init(places - mine, [this] { OnReelEnds(); });
  CloseImage.show();
  SpecialObj.hide();
  Text_Name = "";
  show();
}
bool ListItem_RandomResult::turns() {
  const bool closed = activeSelf() && CloseImage.shown();
  CloseImage.hide();
  return closed;
}
void ListItem_RandomResult::ClickResult() {
  if (turns()) myslot->StartReel(isSpecial());
}
void ListItem_RandomResult::QuickOpen() {
  if (!turns()) return;
  myslot->DirectWinReel();
  OnReelEnds();
}
void ListItem_RandomResult::OnReelEnds() {
  const Color color = TextDataHolder::GetTextData_ItemInfo().GetItemColor(card_.grade, true);
  Text_Name = card_.name;
  Text_Name.textColor(color);
  constexpr Color lights[] = {{1, 0, 0.4f, 1}, {1, 0, 0, 1}, {1, 0.2f, 0, 1}, {1, 1, 0, 1}};  // from the third grade on
  const size_t light = size_t(card_.grade - 3);
  SpecialObj.color(light < std::size(lights) ? lights[light] : colors::white);
  SpecialObj.shown(isSpecial());
  GameMain::SoundEffect(isSpecial() ? "Gotcha_AfterOpen_18" : "Gotcha_Open_06", false, true);
  if (announced_ != 0) hud::announce(announced_, piece_, 0);
  above<RandomResultUIContainer>(*this).EachCardEnd();
}

// --- all of them

void RandomResultUIContainer::ResultStart(const CardKind& kind, std::span<const int> pieces,
                                          std::function<void()> again) {
  resultCnt = 0;
  opening_.stop();
  for (const char* former : {"OpenQuit", "InSight"}) cancelCalls(former);
  if (!Open(kind, "Vovadu_M_Enchant")) return;
  again_ = std::move(again);
  const bool beasts = kind.type == GachaType::SUHO;
  Text_RandomResultTitle = beasts ? "신수 합성 결과" : "팔괘석 합성 결과";
  Text_Explain = beasts ? "희귀이상 신수는 [신수확정] 창으로 이동되며, 변경 또는 확정할 수 있습니다."
                        : "희귀이상 팔괘석은 [팔괘석 확정] 창으로 이동되며, 변경 또는 확정할 수 있습니다.";
  Text_ConfirmOrNext = again_ ? "다음" : "확인";
  for (size_t i = 0; i < ListItem_RandomResult.size(); ++i) {
    ListItem_RandomResult[i].hide();
    if (i >= pieces.size() || pieces[i] == 0) continue;
    ListItem_RandomResult[i].SetCard(kind, pieces[i]);
    ++resultCnt;
  }
  usable(Button_Confirm, resultCnt == 0);
  usable(Button_AllOpen, false);
  constexpr float inSight = 1;  // another fade may run already, and swallow this one
  if (FadeInOutManager* fade = FadeInOutManager::get()) fade->StartFadeIn(inSight, colors::white);
  callLater("InSight", inSight, [this] { usable(Button_AllOpen, resultCnt > 0); });
}
void RandomResultUIContainer::AllOpen() {
  usable(Button_AllOpen, false);
  opening_.stop();
  opening_ = start(openAll());
}
Routine RandomResultUIContainer::openAll() {
  for (size_t i = 0; i < ListItem_RandomResult.size(); ++i) {
    if (!ListItem_RandomResult[i].activeSelf()) continue;
    ListItem_RandomResult[i].QuickOpen();
    co_await seconds(0.2);
  }
}
void RandomResultUIContainer::EachCardEnd() {
  if (--resultCnt > 0) return;
  usable(Button_AllOpen, false);
  callLater("OpenQuit", 2, [this] { usable(Button_Confirm, true); });
}
void RandomResultUIContainer::Confirm() {
  const auto again = std::exchange(again_, {});
  Close();
  if (again) again();
}
