#pragma once
#include "engine/Precompiled.h"
#include "net/packets/Session.h"

// What the session asks of the login scene, which defines it.
namespace login {
bool shown();                   // the player is there
extern State<bool> bLogoCheck;  // the server's answer to the login was shown

// Its window "알림": a notice, or a question.
using Answer = std::function<void(bool confirmed)>;
void tell(const std::string& text, Answer answer = {});
void ask(const std::string& text, Answer answer);
void announce(const std::string& text);     // once no question is open
void tellRefusal(const std::string& text);  // and uncovers what waited for the server

void lineIsLost();
void waitForOtherSession(float seconds);  // it ends; then the login begins anew
// The chosen character leaves its picture; then the scene hands the map to NetworkProcess::ReceiveMapLoad.
void enter(const SP_MapLoad& map);
}  // namespace login

// Back here from the world.
namespace GameMain {
void GoCharSelect();  // to the characters of the same server
void GoServerSelect();
void Logout();  // out of the account
}  // namespace GameMain
