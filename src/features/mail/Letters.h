#pragma once
#include "core/ItemLiveData.h"
#include "net/packets/Social.h"

// The player's mail, which brings gifts, and the notes that players write to each other.
struct MailData {
  uint32_t m_MailUnique = 0;
  std::string m_wszSendName, m_wszComment;
  uint32_t m_dwLimitTime = 0;
  struct Gift {
    int type = 0;       // an enum_CoinType
    int64_t value = 0;  // the amount, or the item
    uint32_t count = 0;
    bool bound = false;
    std::optional<ItemLiveData_New> item;  // one that is like no other
  };
  std::vector<Gift> gifts;
};
struct NoteData {
  uint32_t m_NoteUnique = 0;
  std::string m_wszSendName, m_wszTitle, m_wszComment;
  uint32_t m_dwLimitTime = 0;
  bool read = false;
  int m_byType = 0;  // to one player, to his guild, to another
};

NAMED_ENUM(enum_DataType, int, Data_Mail = 0, Data_Note = 1, Data_Exchange = 2, Data_MunpaList = 3, Data_CP_Friend = 4)

namespace mail {
constexpr size_t onePage = 50;  // so many the server lists at once
extern State<OrderedMap<uint32_t, MailData>> dicMail;
extern State<OrderedMap<uint32_t, NoteData>> dicNote;
extern State<bool> mailCame, notesCame;  // their lists, and no news since
extern State<bool> moreMail, moreNotes;  // may wait behind the page that was listed
void BadgeUpdate();                      // the marks of what waits, in the lists that have come
}  // namespace mail

namespace NetworkMain {
constexpr double fUpdateCheckTime = 3;  // seconds between two requests for a list
bool UpdateTimeCheck(enum_DataType type);
// Too soon, the one that shows will do. `isNew`: it won't, and is asked for as soon as it may be, if the mail is open.
void GetMailList(bool isNew = false);
void GetNoteList(bool isNew = false);
void GetMail(uint32_t unique);
void GetAllMail();
void NoteRead(uint32_t unique);
void AllNoteRead(const std::vector<uint32_t>& uniques);
void NoteDel(uint32_t unique);
void AllNoteDel(const std::vector<uint32_t>& uniques);
void NoteSend(int type, const std::string& name, const std::string& title, const std::string& content);
}  // namespace NetworkMain

namespace NetworkProcess {
void ReceiveMailList(const SP_Mail_List& list);
void ReceiveMail(const SP_Mail& reply);
void ReceiveNoteList(const SP_Note_List& list);
void ReceiveNoteRead(const SP_Note_Read& reply);
void ReceiveNoteDel(const SP_NoteDel& reply);
void ReceiveNoteSend(const SP_Note_Send& reply);
}  // namespace NetworkProcess
