#include "devtools/scenes/GalleryTest.h"

#include "devtools/scenes/Stage.h"
#include "engine/Engine.h"
#include "engine/media/Video.h"
#include "engine/services/Cipher.h"
#include "engine/services/Folders.h"
#include "login/bridges/ImageUploader.h"
#include "login/bridges/InAppWebViewController.h"
#include "startup/BuildSettings.h"

TOOL("Tool_Gallery", "사진과 설문", Engine) { devtools::panel<Test>(devtools::stage(devtools::meadow)); }

namespace {
void tellPermission(Gallery::Access access) { Log::log("Permission result: {}", int(access)); }

ImageUploader& toDevelopers() {
  const auto tell = [](const std::string& text) { Log::log("{}", text); };
  return ImageUploader::Initialize()
      .SetUrl("https://" + BuildSettings::current().developmentHost + "/users/page/cs/inquiry_add.php")
      .SetFieldName("myimage")
      .SetFileName(Cipher::guid())
      .SetType(ImageType::JPG)
      .OnError(tell)
      .OnComplete(tell);
}
bool endsWithOneOf(const std::string& path, std::initializer_list<std::string_view> endings) {
  return std::any_of(endings.begin(), endings.end(), [&](std::string_view one) { return path.ends_with(one); });
}
}  // namespace

void Test::TakeScreenshotAndSave() {  // into the album out of which the others pick
  if (Gallery::folder().empty()) Gallery::folder() = Folders::data;
  tellPermission(Services::get<Gallery>().access());
  const std::string path = Gallery::folder() + "/GalleryTest.png";
  const bool saved = Engine::snapshot(path);
  Log::log("Media save result: {} {}", saved ? "True" : "False", path);
}

Routine Test::pick(std::string type, std::string kind) {
  const Later<Gallery::Picked> picked = Services::get<Gallery>().pick(type, false);
  co_await picked;
  tellPermission(picked.get().access);
  const std::vector<std::string>& paths = picked.get().paths;
  const std::string path = paths.empty() ? "" : paths.front();
  Log::log("{} path: {}", kind, path);
  if (path.empty()) co_return;
  if (kind == "Video") co_return play(path);
  if (kind == "Media")
    co_return Log::log("{}", endsWithOneOf(path, {".mp4", ".ogv"})            ? "Picked video"
                             : endsWithOneOf(path, {".png", ".jpg", ".jpeg"}) ? "Picked image"
                                                                              : "Probably picked something else");
  const auto texture = loadPicture(path);
  if (!texture) co_return Log::error("Couldn't load texture from {}", path);
  toDevelopers().SetTexture(texture).Upload();
}
void Test::play(const std::string& film) {
  SceneObject& screen = SceneObject::create("Film", object().parent());
  screen.stretch();
  Widget cover(screen.add<Control>());
  cover.look("cover");
  cover.touchable(true);
  screen.control->keepsShape = true;
  cover.onClick([&screen] { screen.destroy(); });
  Video& video = screen.add<Video>();
  video.clip = "file://" + film;
  video.ended.add([&screen] { screen.destroy(); });
  video.play();
}

void Test::PickImages() { start(pickSeveral(GameMain::InAppWebViewControler.uppermost())); }
Routine Test::pickSeveral(std::shared_ptr<WebView> page) {
  _fullfilepath->clear();
  const Later<Gallery::Picked> picked = Services::get<Gallery>().pick("image/*", true);
  co_await picked;
  tellPermission(picked.get().access);
  Json names = Json::list();
  for (const std::string& path : picked.get().paths) {
    if (_fullfilepath->size() == MAX_SELECT_IMAGE) break;
    _fullfilepath->push_back(path);
    names.add(path.substr(path.rfind('/') + 1));
  }
  const Json record = Json().set("_filename", names);
  if (!_fullfilepath->empty()) Log::log("json: {}", Json(record.write()).write());
  if (page) tellPage(page, "selectimg_result", record);
}
void Test::send() {
  toDevelopers().SetImagePathMulti(_fullfilepath).Upload_MultiImage(GameMain::InAppWebViewControler.uppermost(), {});
}
void Test::ClickSurvey() { GameMain::InAppWebViewControler.OnClickWeb(BuildSettings::current().placeholderPage, ""); }
