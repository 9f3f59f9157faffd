#include "features/draws/older/RandomResultUIContainer.h"

#include "data/items/TextData_GachaRateInfo.h"
#include "data/items/TextData_ItemRedraw.h"
#include "engine/ui/Taps.h"
#include "features/alchemy/UICon_Alchemy.h"
#include "features/cashshop/Control_GoodsDetail.h"
#include "features/draws/odds/OddsWindow.h"
#include "features/mainscreen/older/Gates.h"
#include "ui/services/FadeInOutManager.h"

namespace {
constexpr const char* stonesWait = "희귀이상 팔괘석은 [팔괘석 확정] 창으로 이동되며, 변경 또는 확정할 수 있습니다.";
constexpr const char* beastsWait = "희귀이상 신수는 [신수확정] 창으로 이동되며, 변경 또는 확정할 수 있습니다.";
struct Words {
  const char *title, *explain;
};
Words wordsOf(RandomResult type, const CardKind& kind) {
  switch (type) {
    case RandomResult::StoneCombine: return {"팔괘석 합성 결과", stonesWait};
    case RandomResult::BeastCombine: return {"신수 합성 결과", beastsWait};
    case RandomResult::Alchemy: return {"도깨비 항아리 결과", ""};
    case RandomResult::Draw: break;
  }
  if (kind.type == GachaType::SUHO) return {"신수 뽑기 결과", beastsWait};
  if (kind.type == GachaType::EIGHTSTONE) return {"팔괘석 뽑기 결과", stonesWait};
  return {"아이템 뽑기 결과", ""};
}

// What else could have come.
std::vector<int> ofGroup(int group, int piece) {
  std::vector<int> others;
  for (const auto* row : TextDataHolder::GetTextData_GachaRateInfo().m_dicMapping.get(group))
    if (row->iGacha_RandomIDX != piece) others.push_back(row->iGacha_RandomIDX);
  return others;
}
std::vector<int> ofJar() {
  std::vector<int> others;
  if (const auto* alchemy = known<UICon_Alchemy>())
    for (const auto& cell : alchemy->ListItem_AlchemyExpectation)
      if (const int item = cell->_ItemIcon->index) others.push_back(item);
  return others;
}
std::vector<int> redrawnWith(const CardKind& kind, int piece) {
  const TextData_ItemRedraw& table = TextDataHolder::GetTextData_ItemRedraw();
  const int group = table.GetTextDataItemRedraw(kind.redraw, piece).iRedraw_Group;
  std::vector<int> others;
  for (const auto& [index, row] : table.m_dicTextData_Redraw.get(kind.redraw))
    if (row.iRedraw_Group == group) others.push_back(row.iRedraw_ItemIndex);
  return others;
}
const CardKind& kindOf(RandomResult type, int group) {
  if (type == RandomResult::StoneCombine) return cardKind(GachaType::EIGHTSTONE);
  if (type == RandomResult::BeastCombine) return cardKind(GachaType::SUHO);
  const auto& rows = TextDataHolder::GetTextData_GachaRateInfo().m_dicMapping.get(group);
  return type == RandomResult::Alchemy || rows.empty() ? cardKind(GachaType::ITEM)
                                                       : kindInOdds(rows.back()->iGacha_Type);
}

bool isSoldOut(const cashshop::Product& product) {  // to this player
  const auto limit = cashshop::limitOf(product);
  return limit && limit->reached();
}
}  // namespace

bool RandomResultUIContainer::begin() {
  opening_.stop();
  for (const char* former : {"OpenQuit", "InSight"}) cancelCalls(former);
  if (!Open("Vovadu_M_Enchant")) return false;
  dgConfirm = {};
  resultCnt = iCSID = 0;
  for (const auto& card : ListItem_RandomResult) card->hide();
  Button_Type1_Re.hide();
  Button_Type1_AllOpen.show();
  usable(Button_Type1_AllOpen, false);
  return true;
}
void RandomResultUIContainer::deal(size_t place, DealtCard card) {
  ++resultCnt;
  ListItem_RandomResult[place].SetCard(std::move(card));
}
void RandomResultUIContainer::ResultStart(RandomResult type, int group, std::span<const int> randomIDX, bool redraw,
                                          Delegate_RandomResult dele, int remainCnt, int csid) {
  const CardKind& kind = kindOf(type, group);
  if (!begin()) return;
  dgConfirm = std::move(dele);
  remainMaterialCnt = remainCnt;
  iCSID = type == RandomResult::Draw ? csid : 0;
  const Words words = wordsOf(type, kind);
  Text_RandomResultTitle = words.title;
  Text_Explain = redraw ? words.explain : "";
  Text_ConfirmOrNext = type != RandomResult::Draw && remainCnt > 3 ? "다음" : "확인";
  constexpr size_t bonus = 10;
  for (size_t i = 0; i < std::min(randomIDX.size(), ListItem_RandomResult.size()); ++i) {
    const int piece = randomIDX[i];
    if (piece == 0) continue;
    deal(i, {.kind = &kind,
             .piece = piece,
             .others = type == RandomResult::Draw      ? ofGroup(group, piece)
                       : type == RandomResult::Alchemy ? ofJar()
                                                       : kind.all(),
             .type = type,
             .redraw = redraw,
             .bonus = i == bonus});
  }
  StartFadeIn();
}
void RandomResultUIContainer::RedrawResultStart(GachaType type, int _iItemIndex) {
  const CardKind& kind = cardKind(type);
  if (!begin()) return;
  remainMaterialCnt = 1;
  const bool beast = type == GachaType::SUHO;
  Text_RandomResultTitle = beast ? "신수 재뽑기 결과" : "팔괘석 재뽑기 결과";
  Text_Explain = beast ? "신수는 [신수확정] 창으로 이동되며, 변경 또는 확정할 수 있습니다."
                       : "팔괘석은 [팔괘석 확정] 창으로 이동되며, 변경 또는 확정할 수 있습니다.";
  Text_ConfirmOrNext = "확인";
  deal(0, {.kind = &kind,
           .piece = _iItemIndex,
           .others = redrawnWith(kind, _iItemIndex),
           .type = beast ? RandomResult::BeastCombine : RandomResult::StoneCombine,
           .redraw = true});
  StartFadeIn();
}
void RandomResultUIContainer::TestResult() {
  constexpr int group = 301;
  ResultStart(RandomResult::Draw, group, {{101, 102, 103, 104, 111, 211, 212, 213, 221, 222, 301}}, false, {}, 0, 0);
}
void RandomResultUIContainer::StartFadeIn() {
  usable(Button_Confirm, resultCnt == 0);
  constexpr float inSight = 1;  // another fade may run already, and swallow this one
  if (FadeInOutManager* fade = FadeInOutManager::get()) fade->StartFadeIn(inSight, colors::white);
  callLater("InSight", inSight, [this] { usable(Button_Type1_AllOpen, resultCnt > 0); });
}

// --- turning them over

void RandomResultUIContainer::AllOpen() {
  Button_Type1_AllOpen.hide();
  opening_.stop();
  opening_ = start(openAll());
}
Routine RandomResultUIContainer::openAll() {
  for (size_t i = 0; i < ListItem_RandomResult.size(); ++i) {
    if (!ListItem_RandomResult[i].isClosed()) continue;
    ListItem_RandomResult[i].QuickOpen();
    co_await seconds(0.2);
  }
}
void RandomResultUIContainer::EachCardEnd() {
  if (--resultCnt <= 0) callLater("OpenQuit", 2, [this] { OpenQuit(); });
}
void RandomResultUIContainer::drawPrice() {
  const cashshop::Product* product = cashshop::productOf(iCSID);
  if (!product) return;
  Image_Price.sprite(cashshop::priceSprite(*product).name);
  const int64_t price = cashshop::unitPrice(*product);
  showPrice(Text_Price, price, cashshop::isForMoney(*product) ? price : cashshop::held(*product));
}
void RandomResultUIContainer::OpenQuit() {
  constexpr double stillOpens = 1;  // his thumb does, where this button costs diamonds
  usable(Button_Confirm, true);
  const cashshop::Product* product = cashshop::productOf(iCSID);
  const bool soldOut = product && isSoldOut(*product);
  drawPrice();
  Button_Type1_Re.shown(product && !soldOut);
  Taps::comesUp(Button_Type1_Re.object(), stillOpens);
  Button_Type1_AllOpen.shown(soldOut);  // dead, in its place
  usable(Button_Type1_AllOpen, false);
}

// --- and then

void RandomResultUIContainer::Confirm() {
  if (const auto then = dgConfirm) then();
  if (remainMaterialCnt < 4) return Close();
  usable(Button_Confirm, false);
  awaitNext();
}
void RandomResultUIContainer::ClickRandomReStart() {
  Button_Type1_Re.hide();
  const cashshop::Product* product = cashshop::productOf(iCSID);
  if (!product || isSoldOut(*product)) return Close();
  if (cashshop::isForMoney(*product) || cashshop::held(*product) >= cashshop::unitPrice(*product))
    return void(cashshop::buy(*product, 1));
  const enum_CostType paidIn = cashshop::paidIn(*product);
  const char* lacks = paidIn == enum_CostType::Gold      ? "다이아가 부족합니다."
                      : paidIn == enum_CostType::Coin    ? "엽전이 부족합니다."
                      : paidIn == enum_CostType::Mileage ? "마일리지가 부족합니다."
                                                         : nullptr;
  if (lacks) older::refuse(lacks, "SelectChar_ConfirmRecive");
}
