#include "features/mail/Letters.h"

#include "core/Costs.h"
#include "core/Hub.h"
#include "core/ServerTime.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/base/Clock.h"
#include "features/mail/UICon_Mail.h"
#include "net/Handler.h"
#include "ui/badges/SocialBadges.h"

State<OrderedMap<uint32_t, MailData>> mail::dicMail = fresh;
State<OrderedMap<uint32_t, NoteData>> mail::dicNote = fresh;
State<bool> mail::mailCame = fresh;
State<bool> mail::notesCame = fresh;
State<bool> mail::moreMail = fresh;
State<bool> mail::moreNotes = fresh;

namespace {
State<OrderedMap<enum_DataType, double>> dic_updateAvailableTime = freshPerRun;
State<std::vector<uint32_t>> asked = fresh;  // what the request that is under way is about

template <class P, size_t N>
P about(Array<uint32_t, N> P::*its, const std::vector<uint32_t>& uniques) {
  P packet;
  asked = uniques;
  std::copy_n(uniques.begin(), std::min(uniques.size(), N), (packet.*its).begin());
  return packet;
}

template <class P>
void askFor(enum_DataType list, UILock reason, bool isNew) {
  if (NetworkMain::UpdateTimeCheck(list)) return request(reason, P{});
  const std::string name = "ask for " + nameOf(list);
  if (!isNew || GameMain::instance->callPending(name)) return;
  GameMain::instance->callLater(name, dic_updateAvailableTime.at(list) - Clock::realTime() + 0.1, [=] {
    if (shown<UICon_Mail>()) askFor<P>(list, reason, isNew);
  });
}

MailData from(const Mail& sent) {
  MailData mail{sent.m_MailUnique, sent.m_wszSendName, sent.m_wszComment, sent.m_dwLimitTime, {}};
  for (size_t i = 0; i < sent.m_byType.size(); ++i) {
    if (sent.m_dwVar1[i] == 0) continue;
    const std::array<uint32_t, 4> words{sent._ui32Identify[i], sent._ui32Identify2[i], sent._ui32Identify3[i],
                                        sent._ui32Identify4[i]};
    const int index = int(sent.m_dwVar1[i]);
    MailData::Gift gift{sent.m_byType[i], sent.m_dwVar1[i], sent.m_dwVar2[i], words[3] != 0, {}};
    if (gift.type == int(enum_CoinType::Item) && (words[0] & 1) && TextDataHolder::GetTextData_ItemInfo().find(index))
      gift.item = ItemLiveData_New::fromMail(index, gift.count, words);
    mail.gifts.push_back(std::move(gift));
  }
  return mail;
}

// More may wait behind a full page. One that has run out as a whole would only come again.
template <class Letters>
bool goesOn(const Letters& page) {
  const uint32_t now = GameMain::GetTImestampNowRealTime();
  return page.size() >= mail::onePage &&
         std::any_of(page.begin(), page.end(), [now](const auto& one) { return one.second.m_dwLimitTime > now; });
}

void show() {
  if (auto* screen = shown<UICon_Mail>()) screen->refresh();
  mail::BadgeUpdate();  // without those that have run out
}

const net::Reply onMailList(&NetworkProcess::ReceiveMailList);
const net::Reply onMail(&NetworkProcess::ReceiveMail);
const net::Reply onNoteList(&NetworkProcess::ReceiveNoteList);
const net::Reply onNoteRead(&NetworkProcess::ReceiveNoteRead);
const net::Reply onNoteDel(&NetworkProcess::ReceiveNoteDel);
const net::Reply onNoteSend(&NetworkProcess::ReceiveNoteSend);
}  // namespace

void mail::BadgeUpdate() {
  const bool unread = std::any_of(dicNote.begin(), dicNote.end(), [](const auto& note) { return !note.second.read; });
  if (notesCame) BadgeManager_New::Update_Mail(2, unread, true);
  if (mailCame) BadgeManager_New::Update_Mail(1, !dicMail.empty() || moreMail, true);
}

// --- requests

bool NetworkMain::UpdateTimeCheck(enum_DataType type) {
  const double now = Clock::realTime();
  const double* const next = dic_updateAvailableTime.find(type);
  if (next && now < *next) return false;
  dic_updateAvailableTime[type] = now + fUpdateCheckTime;
  return true;
}
void NetworkMain::GetMailList(bool isNew) {
  askFor<CP_Mail_List>(enum_DataType::Data_Mail, UILock::GetMailList, isNew);
}
void NetworkMain::GetNoteList(bool isNew) {
  askFor<CP_Note_List>(enum_DataType::Data_Note, UILock::GetNoteList, isNew);
}

void NetworkMain::GetMail(uint32_t unique) {
  asked = {unique};
  request(UILock::GetMail, CP_Mail{.m_iType = 1, .m_NoteUnique = unique});
}
void NetworkMain::GetAllMail() {
  asked = mail::dicMail.keys();
  request(UILock::GetMail, CP_Mail{.m_iType = 2});
}
void NetworkMain::NoteRead(uint32_t unique) { request(UILock::NoteRead, CP_Note_Read{.m_NoteUnique = unique}); }
void NetworkMain::AllNoteRead(const std::vector<uint32_t>& uniques) {
  request(UILock::NoteDel, about(&CP_NOTE_READ_ALOT::m_NoteUnique, uniques));
}
void NetworkMain::NoteDel(uint32_t unique) {
  asked = {unique};
  request(UILock::NoteDel, CP_NoteDel{.m_NoteUnique = unique});
}
void NetworkMain::AllNoteDel(const std::vector<uint32_t>& uniques) {
  request(UILock::NoteDel, about(&CP_NoteDel_Many::m_NoteUnique, uniques));
}
void NetworkMain::NoteSend(int type, const std::string& name, const std::string& title, const std::string& content) {
  request(UILock::NoteSend,
          CP_Note_Send{.m_iType = type, .m_wszName = name, .m_wszTitle = title, .m_wszComment = content});
}

// --- replies

void NetworkProcess::ReceiveMailList(const SP_Mail_List& list) {
  mail::dicMail.clear();
  for (const Mail& one : list.m_MailList)
    if (one.m_MailUnique != 0) mail::dicMail.add(one.m_MailUnique, from(one));
  mail::mailCame = true;
  mail::moreMail = goesOn(mail::dicMail);
  show();
}

void NetworkProcess::ReceiveMail(const SP_Mail& reply) {
  constexpr int one = 1, expired = 286, noPlace = 287, tooHeavy = 288;
  const std::vector<uint32_t> letters = std::exchange(asked, {});
  const bool gone = reply.m_iResult == 0 || (reply.m_iResult == expired && reply.m_iType == one);
  if (reply.m_iResult == 0)
    toastGood(tr("UI.Mail.System.GetPost"));
  else if (gone)
    toast(tr("UI.Mail.System.Expiration"));
  else if (reply.m_iResult == noPlace)
    toast(tr("UI.Mail.System.Lacklist"));
  else if (reply.m_iResult == tooHeavy)
    toast(tr("UI.Mail.System.LackWeight"));
  else
    failed(reply.m_iResult);
  if (gone)
    for (uint32_t letter : letters) mail::dicMail.erase(letter);
  if (reply.m_iType != one && !gone) NetworkMain::GetMailList(true);  // some were taken before the bag was full
  show();
}

void NetworkProcess::ReceiveNoteList(const SP_Note_List& list) {
  mail::dicNote.clear();
  for (const NoteList& one : list.m_NoteList)
    if (one.m_NoteUnique != 0)
      mail::dicNote.add(one.m_NoteUnique, {one.m_NoteUnique, one.m_wszSendName, one.m_wszTitle, one.m_wszComment,
                                           one.m_dwLimitTime, one.m_byRead != 0, one.m_byType});
  mail::notesCame = true;
  mail::moreNotes = goesOn(mail::dicNote);
  show();
}

void NetworkProcess::ReceiveNoteRead(const SP_Note_Read& reply) {
  constexpr int many = 1;
  if (reply.m_iResult != many && failed(reply.m_iResult)) return;
  const std::vector<uint32_t> notes =
      reply.m_iResult == many ? std::exchange(asked, {}) : std::vector<uint32_t>{reply.m_NoteUnique};
  for (uint32_t unique : notes)
    if (NoteData* const note = mail::dicNote.find(unique)) note->read = true;
  if (reply.m_iResult != many)
    if (auto* screen = shown<UICon_Mail>()) screen->NoteReadResult(reply.m_NoteUnique, reply.m_wszComment);
  show();
}

void NetworkProcess::ReceiveNoteDel(const SP_NoteDel& reply) {
  const std::vector<uint32_t> notes = std::exchange(asked, {});
  if (reply.m_iResult != 0) return;
  for (uint32_t unique : notes) mail::dicNote.erase(unique);
  if (auto* screen = shown<UICon_Mail>(); screen && reply.byType == 0) screen->NoteDelResult();
  show();
}

void NetworkProcess::ReceiveNoteSend(const SP_Note_Send& reply) {
  auto* const screen = shown<UICon_Mail>();
  if (!screen || failed(reply.m_iResult)) return;
  toastGood("편지를 전송했습니다.");
  screen->NoteSendResult();
}
