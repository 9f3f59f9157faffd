#include "features/party/older/PartyUIContainer.h"

#include "world/objects/Clickable.h"
#include "world/objects/FieldObjectManage.h"

void PartyUIContainer::Open(PartyUIState state, const std::string& name, FieldId unique) {
  struct Words {
    const char *title, *question = "";  // behind the name
  };
  static constexpr Words words[] = {{"무리 설정"},
                                    {"무리 초대"},
                                    {"무리 초대", " 님이 무리 초대를 보냈습니다. \n무리에 들어가시겠습니까?"},
                                    {"무리 가입요청", " 님에게 무리 합류를 요청했습니다."},
                                    {"무리 가입요청", " 님이 무리 합류를 요청했습니다. \n무리에 합류시키겠습니까?"},
                                    {"동맹 요청", " 문파에서 동맹을 요청했습니다. \n동맹을 맺으시겠습니까?"}};
  UICon_ConfirmWin_Party::Open(state, name, unique);
  const Words& its = words[size_t(state)];
  const bool waits = state == PartyUIState::PartyJoinRequest, answers = state > PartyUIState::PartyInvite && !waits;
  const Clickable* const there = waits ? FieldObjectManage::find(unique) : nullptr;
  Text_Title = its.title;
  Text_JoinMsg = (there ? there->GetName() : name) + its.question;
  Text_Confirm = answers ? "수락" : "확인";
  Text_Cancel = answers ? "거절" : "취소";
}
void PartyUIContainer::timeIsUp() {
  forget();
  Close();
}
