#pragma once
#include "net/session/LoginScene.h"
#include "support/Client.h"
#include "ui/dialogs/login/ConfirmManager_Login.h"

// The login scene as the session sees it: its parts, its window, and what it was asked to do.
class LoginSceneStandIn : public Client {
 protected:
  LoginSceneStandIn() {
    parts().clear();
    told().clear();
    Canvas& canvas = Canvas::create("login", 60);
    parts()[login::Part::Scene] = canvas.object();
    using P = login::Part;
    for (P part : {P::Background, P::Loading, P::Queue, P::Panel, P::Logo, P::Backdrop, P::SelectServer, P::SelectChar,
                   P::CreateChar, P::Certification, P::ConnectionLost}) {
      SceneObject& object = SceneObject::create(fmt::format("part {}", int(part)), &canvas.object());
      object.hide();
      parts()[part] = object;
    }
    SceneObject::create("window", &canvas.object()).add<ConfirmManager_Login>().hide();
  }
  static std::map<login::Part, Ref<SceneObject>>& parts() {
    static std::map<login::Part, Ref<SceneObject>> all;
    return all;
  }
  static std::string& told() {
    static std::string all;
    return all;
  }
  static std::string story() { return std::exchange(told(), {}); }
  void leaveLogin() { parts()[login::Part::Scene]->hide(); }
  std::string question() const { return text("Text_Content", in<ConfirmManager_Login>()); }

 private:
  Attach<Ref<SceneObject>(login::Part)> part_{login::part, [](login::Part part) { return parts()[part]; }};
  Attach<void(int, const std::string&, uint32_t, int)> start_{
      login::IE_LoginStart,
      [](int result, const std::string&, uint32_t, int) { told() += fmt::format("signed in {}, ", result); }};
  Attach<void(const SP_ChannelInfo&)> channel_{login::ChannelStart, [](const SP_ChannelInfo& channel) {
                                                 told() += fmt::format("channel {}, ", channel.ChannelInfo.Index);
                                               }};
  Attach<void(int)> fail_{login::ServerSelectFail, [](int result) { told() += fmt::format("failed {}, ", result); }};
  Attach<void(int)> queue_{login::SetLoginReady, [](int count) { told() += fmt::format("{} wait, ", count); }};
  Attach<void(int)> list_{login::SetListItem, [](int slots) { told() += fmt::format("{} slots, ", slots); }};
  Attach<void()> creation_{login::openCreation, [] { told() += "creation, "; }};
  Attach<void(int, uint32_t)> created_{login::CreateResult, [](int result, uint32_t unique) {
                                         told() += fmt::format("created {} {}, ", result, unique);
                                       }};
  Attach<void(const SP_MapLoad&)> chosen_{
      login::enterChosen, [](const SP_MapLoad& map) { told() += fmt::format("enters {}, ", map.mapIndex); }};
  Attach<void()> characters_{login::GoCharSelect, [] { told() += "to the characters, "; }};
  Attach<void()> servers_{login::GoServerSelect, [] { told() += "to the servers, "; }};
  Attach<void()> certify_{login::SecurityCharacterCreate, [] { told() += "certification, "; }};
  Attach<void()> back_{login::GoBackServerSelect, [] { told() += "back to the servers, "; }};
  Attach<void(float)> wait_{login::RedundantConnectWait, [](float) { told() += "waits, "; }};
};
