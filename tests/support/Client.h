#pragma once
#include <gtest/gtest.h>

#include "engine/ui/View.h"
#include "engine/scene/Scenes.h"
#include "net/Handler.h"
#include "net/NetworkMain.h"
#include "ui/framework/UIManager.h"

// Where on the screen to look.
struct Scope {
  SceneObject* object = nullptr;  // none: everything that shows
};

// The client without a window, in time that the test moves. A test reads like a player's story:
//   open<UICon_Suho>();
//   click("ClickSummon");                        EXPECT_EQ(sent<CP_SINSUSELECT>().i32SinsuIndex, 7);
//   receive(SP_SINSUSELECT{…});                  EXPECT_EQ(text("Text_SuhoName"), "청룡");
// A name that stands twice on the screen needs its scope: click<UICon_Suho>("Close"), text("Text_Name", row(1)).
class Client : public testing::Test {
 public:
  Client();
  ~Client() override;

  // --- time: runs frames until it has passed
  void advance(double seconds);
  void frames(int count) {
    for (int i = 0; i < count; ++i) frame();
  }
  void frame();

  // --- the server
  template <class P>
  void receive(P packet) {
    packet.m_Header.wID[1] = sizeof packet;
    NetworkMain::on_recv(packet);
    frame();
  }
  template <class P>
  int sentCount() const {
    int count = 0;
    for (auto& bytes : outbox_) count += isA<P>(bytes);
    return count;
  }
  template <class P>
  P sent() const {  // the last one of its kind
    for (size_t i = outbox_.size(); i-- > 0;) {
      if (!isA<P>(outbox_[i])) continue;
      P packet;
      std::memcpy(static_cast<void*>(&packet), outbox_[i].data(), sizeof packet);
      return packet;
    }
    ADD_FAILURE() << readableTypeName(typeid(P)) << " was not sent";
    return {};
  }
  size_t sentInAll() const { return outbox_.size(); }
  void forgetSent() { outbox_.clear(); }

  // --- the screen
  template <class T>
  Scope in() const {
    for (T* view : Scenes::all<T>(false)) return {&view->object()};
    ADD_FAILURE() << readableTypeName(typeid(T)) << " does not show";
    return {};
  }
  Scope row(int index, Scope list = {}) const;  // the list row that shows this entry
  template <class T>
  T& open() {
    UIManager::UIOpen(keyOf<T>);
    frames(4);
    if (T* screen = known<T>()) return *screen;
    throw Failure(readableTypeName(typeid(T)) + " can't be opened");
  }

  // As a finger would: fails when the operation's button is covered, hidden or dead.
  void tap(std::string_view name, Scope scope = {});
  // Calls a view's operation by its name.
  void click(std::string_view operation, ClickArg argument = {}, Scope scope = {});
  void click(std::string_view operation, int argument, Scope scope = {}) {
    click(operation, ClickArg{argument, {}}, scope);
  }
  void click(std::string_view operation, Scope scope) { click(operation, ClickArg{}, scope); }
  template <class T>
  void click(std::string_view operation, int argument = 0) {
    click(operation, argument, in<T>());
  }

  std::string text(std::string_view widget, Scope scope = {}) const;
  bool shows(std::string_view widget, Scope scope = {}) const;
  Control* control(std::string_view widget, Scope scope = {}) const;  // among what shows; none: null
  void write(std::string_view input, std::string_view text, Scope scope = {});
  void back();
  void snapshot(const std::string& path);  // to look at

 private:
  template <class P>
  static bool isA(const std::string& bytes) {
    return bytes.size() == sizeof(P) &&
           reinterpret_cast<const SIOCPPacket*>(bytes.data())->m_Header.wID[0] == P::protocolId;
  }
  std::vector<std::string> outbox_;
};
