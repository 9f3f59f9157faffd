#include "features/cashshop/Control_ServerChange.h"

#include "data/settings/TextData_Define.h"
#include "features/cashshop/UICon_CashShop.h"
#include "net/session/LoginScene.h"
#include "ui/Helpers.h"
#include "ui/dialogs/Questions.h"

namespace {
constexpr int placeBits = 4;
uint32_t freePlaces(uint32_t info) { return info & ((1 << placeBits) - 1); }

bool showState(Widget& label, bool can, std::string_view yes = "서버 이전 가능",
               std::string_view no = "서버 이전 불가능") {
  label = can ? yes : no;
  UIManager::SetTextColor(can ? enum_TextColor::Green : enum_TextColor::Red, label);
  return can;
}
}  // namespace

void Control_ServerChange::SetServerList(const SP_ServerMoveInfo& servers) {
  ServerListDic.clear();
  Condition = servers.dwMoveFlag;
  for (size_t i = 0; i < servers.dwServerInfo.size(); ++i) {
    const uint32_t info = servers.dwServerInfo[i];
    for (const auto& [index, product] : TextDataHolder::GetTextData_CashShop().m_ServerMapping) {
      if (info >> placeBits == 0 || !product->dicCashShop_Product.contains(int(info >> placeBits))) continue;
      ServerListDic.add(index, {info, (servers.dwServerMoveFlag >> i % 32 & 1) != 0});
      break;
    }
  }
}

bool Control_ServerChange::SelectServerIndex(int product) {
  const MoveServerInfo* server = ServerListDic.find(product);
  if (!server) return false;
  ServerIndex = product;
  const uint32_t places = freePlaces(server->Info);
  SlotCountText = fmt::format("이전할 서버의 잔여 캐릭터 슬롯\n잔여 슬롯 : {}개", places);
  const std::string& name = cashshop::productOf(product)->strCashShop_Name;
  SelectServerText = name.substr(0, name.find('\t'));
  showState(SlotPossibleText, places > 0, "해당 서버에 서버이전이 가능합니다.", "해당 서버에 서버이전이 불가능합니다.");
  for (size_t i = 0; i < ConditionTextList.size(); ++i) showState(ConditionTextList[i], !(Condition >> i & 1));
  usable(NextButton, showState(MoneyConditionText, !server->bMoney) && places > 0 && Condition == 0);
  return true;
}
void Control_ServerChange::fill() {
  CautionUIClose();
  readFromTop(*this);
}

void Control_ServerChange::NextButtonClick() {
  CautionText = brokenLines(TextDataHolder::GetTextData_Define().text("ServerTransfer_notice"));
  CautionUIContainer.show();
}
void Control_ServerChange::CautionAgreeButtonClick() { above<UICon_CashShop>(*this).askForPurchase(ServerIndex); }

void Control_ServerChange::BuyServerChange() {
  tellOfConnection("서버가 변경되었습니다.\n\n확인버튼 클릭시 메인화면으로 이동됩니다.", GameMain::GoServerSelect);
}
