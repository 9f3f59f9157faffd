#pragma once
#include "core/Hook.h"
#include "engine/scene/SceneObject.h"
#include "net/packets/Session.h"

// What the session shares with the login scene, and what it asks of it. The scene says at start how each is done, with
// `Attach`; after the login nothing of this does anything.

// A character to choose from.
struct SelectCharInfo {
  int totalCnt = 0, curCharNum = 0;  // its place in the list, from 1
  uint32_t charunique = 0;
  int pcid = 0, charJob = 0, charGender = 0, charLv = 0;
  std::string Name, gName;                                               // its own and its guild's
  uint32_t deleteTimeStamp = 0, uMakeTimeStamp = 0, uSaveTimeStamp = 0;  // the first: 0 unless it is to be deleted
  int uMapID = 0;
  uint32_t uPos = 0;
  int iEpisode = 0;  // of its main quest
};

namespace login {
extern State<OrderedMap<int, SelectCharInfo>> m_dicCharInfo;  // by their place; complete once CharCnt have come
extern State<int> CharCnt;
extern State<int> SelectedServer;  // the channel that is asked for
extern State<bool> bLogoCheck;     // the server's answer to the login was shown; the scene sets it

enum class Part {
  Scene,       // all of it
  Background,  // the moving picture behind everything
  Loading,     // the cover while an answer is awaited
  Queue,
  Panel,  // the sheet that fades over all others
  Logo,
  Backdrop,  // of the creation
  SelectServer,
  SelectChar,
  CreateChar,
  Certification,  // of the device, before a character is created
  ConnectionLost,
};
inline Hook<Ref<SceneObject>(Part part)> part{"LoginUIMnanger"};
bool shown(Part part = Part::Scene);  // it and all above it
void show(Part part, bool shown = true);
inline void hide(Part part) { show(part, false); }
void lineIsBack();  // what told of its loss goes

// Its window "알림". Without one nobody is asked.
using Answer = std::function<void(bool confirmed)>;
void ask(const std::string& text, Answer answer);
void tell(const std::string& text, Answer answer = {});

// --- signing in
inline Hook<void(int iResult, const std::string& LockMsg, uint32_t ui32LockOffTime, int i32LockType)> IE_LoginStart{
    "LoginUIMnanger.IE_LoginStart"};
inline Hook<void(const SP_ChannelInfo& channel)> ChannelStart{"LoginUIMnanger.ChannelStart"};
inline Hook<void(int iResult)> ServerSelectFail{"SelectServerManager.ServerSelectFail"};
inline Hook<void(bool on)> SetServerSelectBtn{"SelectServerManager.SetServerSelectBtn"};
inline Hook<void()> UpdateServerState{"NetworkMain.UpdateServerState"};
inline Hook<void(int Count)> SetLoginReady{"LoginUIMnanger.SetLoginReady"};  // so many wait before the player
inline Hook<void(float fTime)> RedundantConnectWait{"LoginUIMnanger.RedundantConnectWait"};

// --- characters
inline Hook<void(std::function<void(bool bDelay)> over)> closeBackground{"LoginBgEffects.ServerSelect"};
inline Hook<void(int iSlotCnt)> SelectCharUIView{"LoginUIMnanger.SelectCharUIView"};
inline Hook<void(int CharSlotCnt)> SetListItem{"SelectCharManager.SetListItem"};
inline Hook<void()> MoveCharacterCreate{"SelectCharManager.MoveCharacterCreate"};
inline Hook<void()> GoBackServerSelect{"SelectCharManager.GoBackServerSelect"};
inline Hook<void()> openCreation{"CreateCharManager.Open"};
inline Hook<void(int iResult, uint32_t iCharUnique)> CreateResult{"CreateCharManager.CreateResult"};
inline Hook<void()> SecurityCharacterCreate{"LoginUIMnanger.SecurityCharacterCreate"};
inline Hook<void()> closeCertification{"UICon_Confirm_Security_CharacterCreate.Close"};
// The chosen character leaves its picture; then the scene hands the map to NetworkProcess::ReceiveMapLoad.
inline Hook<void(const SP_MapLoad& map)> enterChosen{"SelectCharManager.MapLoadAnimDelay"};
inline Hook<void(const SP_MapLoad& map)> enterCreated{"CreateCharManager.MapLoadAnimDelay"};

// --- back here from the world
inline Hook<void()> GoCharSelect{"GameMain.GoCharSelect"};
inline Hook<void()> GoServerSelect{"GameMain.GoServerSelect"};
}  // namespace login
