#include "ui/widgets/GuildMark.h"

#include "core/Guild.h"
#include "core/TextColors.h"
#include "data/guild/TextData_MunpaMarkColorInfo.h"
#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "engine/draw/Picture.h"
#include "engine/draw/Sprites.h"
#include "engine/services/Http.h"
#include "startup/EndpointUrls.h"

namespace {
State<std::map<std::string, double>> asked = freshPerRun;  // when, in real time

// A guild's name for its picture is one part of an address, whatever letters it has.
std::string addressOf(const std::string& name) {
  std::string address = DEFINE_URL::munpa_download_url + "/";
  for (const unsigned char letter : name)
    address += letter < 128 && std::isalnum(letter) ? std::string(1, char(letter)) : fmt::format("%{:02X}", letter);
  return address + ".png";
}
// Marks are drawn again and again: one that can't be had isn't asked for each time.
void DownloadImage(const std::string& name) {
  constexpr double pause = 30;
  const double now = Clock::realTime();
  const auto last = asked.find(name);
  if (DEFINE_URL::munpa_download_url.empty() || (last != asked.end() && now < last->second + pause)) return;
  asked[name] = now;
  Http::send({.address = addressOf(name), .then = [name](const Http::Reply& reply) {
                const std::string failure = reply.failure();
                const std::shared_ptr<Picture> picture = failure.empty() ? decodePicture(reply.text) : nullptr;
                if (!picture) return Log::error("the mark {} of a guild can't be had: {}", name, failure);
                const Sprite mark{.name = "GuildMark_" + name, .picture = picture};
                Sprites::add("guild marks", mark);
                GameMain::dic_CustomMark[name] = mark;
              }});
}

Color colorOf(int row) {
  const auto* color = TextDataHolder::GetTextData_MunpaMarkColorInfo().m_dicTextData_MunpaMarkColorInfo.find(row);
  return color ? UIManager::GetColorByHexadecimal(color->strHexaColorcode) : colors::white;
}

// A guild that hasn't chosen one has none.
std::string part(const char* which, int index) {
  return index == 0 ? "" : fmt::format("MunpaMark_{}_{:03}", which, index);
}

// Beside the figure's picture, awake only while it waits for a guild's own.
class GuildMark : public Component {
 public:
  void draw(const stMunpaSymbolInfo& mark, Widget& ground, std::function<void()> changed) {
    ground_ = ground.control();
    changed_ = std::move(changed);
    own_ = mark._wMunpaCustum;
    const bool hasOwn = own_.find_first_not_of(' ') != own_.npos;
    setEnabled(hasOwn && !showOwn());
    if (hasOwn && !enabled()) return;
    show(part("In", mark._i32SymbolIndex), colorOf(mark._i32Color), part("Out", mark._i32borderIndex),
         colorOf(mark._i32borderColor));
    if (hasOwn) DownloadImage(own_);
  }
  void onFrame() override {
    if (!showOwn()) return;
    setEnabled(false);
    if (changed_) changed_();
  }

 private:
  bool showOwn() const {
    const Sprite* picture = GameMain::dic_CustomMark.find(own_);
    if (picture) show(picture->name, colors::white, "BIN_ICON", colors::white);
    return picture;
  }
  void show(const std::string& inner, Color tint, const std::string& border, Color borderTint) const {
    Widget figure(*object().control), ground(*ground_);
    figure.sprite(inner);
    figure.color(tint);
    ground.sprite(border);
    ground.color(borderTint);
  }

  std::string own_;  // the picture's name
  Ref<Control> ground_;
  std::function<void()> changed_;
};
}  // namespace

void GameMain::SetMunpaIcon(const stMunpaSymbolInfo& symbolInfo, Widget& iconImg, Widget& backImg,
                            std::function<void()> changed) {
  iconImg.object().need<GuildMark>().draw(symbolInfo, backImg, std::move(changed));
}

stMunpaSymbolInfo castleMark(stMunpaSymbolInfo guilds) {
  guilds._wMunpaCustum = "";
  for (int32_t* part : {&guilds._i32SymbolIndex, &guilds._i32borderIndex, &guilds._i32Color, &guilds._i32borderColor})
    *part = std::max(*part, 1);
  return guilds;
}
