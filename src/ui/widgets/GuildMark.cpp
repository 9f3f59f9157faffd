#include "ui/widgets/GuildMark.h"

#include "core/Guild.h"
#include "core/TextColors.h"
#include "data/guild/TextData_MunpaMarkColorInfo.h"
#include "engine/base/Log.h"
#include "engine/draw/Picture.h"
#include "engine/draw/Sprites.h"
#include "engine/services/Http.h"
#include "startup/EndpointUrls.h"

namespace {
State<std::set<std::string>> underway = freshPerRun;

// The name comes from the server of the game, the picture from the operator's pages: it is one plain part of an
// address.
void DownloadImage(const std::string& name) {
  const bool plain =
      std::all_of(name.begin(), name.end(), [](unsigned char c) { return std::isalnum(c) || c == '_' || c == '-'; });
  if (!plain) return Log::warning("no name of a picture: {}", name);
  if (DEFINE_URL::munpa_download_url.empty() || !underway.insert(name).second) return;
  Http::send(
      {.address = DEFINE_URL::munpa_download_url + "/" + name + ".png", .then = [name](const Http::Reply& reply) {
         underway.erase(name);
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
    show(fmt::format("MunpaMark_In_{:03}", mark._i32SymbolIndex), colorOf(mark._i32Color),
         fmt::format("MunpaMark_Out_{:03}", mark._i32borderIndex), colorOf(mark._i32borderColor));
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
