#include "login/bridges/ImageUploader.h"

#include "core/Account.h"
#include "engine/services/Cipher.h"
#include "engine/services/Files.h"
#include "engine/services/Json.h"
#include "login/bridges/InAppWebViewController.h"
#include "startup/EndpointUrls.h"
#include "ui/Toasts.h"

std::shared_ptr<Picture> loadPicture(const std::string& path, float longestSide) {
  const auto bytes = Files::read(path);
  const auto whole = bytes ? decodePicture(*bytes) : nullptr;
  if (!whole) return nullptr;
  const Vec2 size = pictureSize(*whole);
  const float scale = longestSide / std::max(size.x, size.y);
  if (scale >= 1) return whole;
  const int width = std::max(int(size.x * scale), 1), height = std::max(int(size.y * scale), 1), across = int(size.x);
  const std::vector<uint32_t> from = picturePixels(*whole);
  std::vector<uint32_t> to(size_t(width) * size_t(height));
  for (int y = 0; y < height; ++y)
    for (int x = 0; x < width; ++x) {
      const int left = x * across / width, right = std::max((x + 1) * across / width, left + 1);
      const int top = y * int(size.y) / height, bottom = std::max((y + 1) * int(size.y) / height, top + 1);
      uint64_t sum[4] = {}, count = 0;
      for (int v = top; v < bottom; ++v)
        for (int u = left; u < right; ++u, ++count)
          for (int part = 0; part < 4; ++part)
            sum[part] += from[size_t(v) * size_t(across) + size_t(u)] >> part * 8 & 0xFF;
      uint32_t& pixel = to[size_t(y) * size_t(width) + size_t(x)];
      for (int part = 0; part < 4; ++part) pixel |= uint32_t(sum[part] / count) << part * 8;
    }
  return makePicture(width, height, to);
}

ImageUploader& ImageUploader::Initialize() { return SceneObject::create("ImageUploader").add<ImageUploader>(); }

bool ImageUploader::hasAddress() const {
  if (url.empty()) Log::error("Url is not assigned, use SetUrl( url ) to set it. ");
  return !url.empty();
}
std::string ImageUploader::encoded(const Picture& picture) const {
  return imageType == ImageType::PNG ? encodePng(picture) : encodeJpg(picture);
}
Http::Field ImageUploader::file(const std::string& number, const Picture& picture) const {
  return {fieldName + number, encoded(picture), fileName + number + "." + extension(),
          std::string("image/") + extension()};
}

void ImageUploader::Upload() {
  if (!hasAddress()) return;
  upload_.stop();
  upload_ = start(uploadOne());
}
Routine ImageUploader::uploadOne() {
  if (!imageTexture) throw Failure("there is no picture to upload");
  const Http::Form form{{"name", fieldName}, file("", *imageTexture)};
  const Http::Transfer request = Http::upload(url, form);
  co_await request;
  const std::string failure = request.get().failure();
  Log::log("{}", failure.empty() ? "Image upload complete!" : failure);
  if (const Told& told = failure.empty() ? OnCompleteAction : OnErrorAction)
    told(failure.empty() ? request.get().text : failure);
  object().destroy();
}

void ImageUploader::Upload_MultiImage(std::shared_ptr<WebView> page, Arguments args) {
  Log::log("send3 start");
  if (hasAddress()) {
    upload_.stop();
    upload_ = start(uploadSeveral(std::move(page), std::move(args)));
  }
  Log::log("send3 end");
}
Routine ImageUploader::uploadSeveral(std::shared_ptr<WebView> page, Arguments args) {
  Log::log("StartUploadingMulti");
  Http::Form form;
  for (const auto& [name, value] : args) {
    form.push_back({name, Cipher::base64(value)});
    if (name != "token") Log::log("[{}:{}]", name, form.back().value);
  }
  const std::vector<std::string> paths = _imagePathList ? *_imagePathList : std::vector<std::string>{};
  for (size_t i = 0; i < paths.size(); ++i) {
    const auto picture = loadPicture(paths[i]);
    if (!picture) throw Failure("no picture: " + paths[i]);
    form.push_back(file(std::to_string(i + 1), *picture));
  }
  const Http::Transfer request = Http::upload(url, form);
  co_await request;
  const std::string failure = request.get().failure();
  if (failure.empty()) Log::log("결과: {}", request.get().text);
  if (const Told& told = failure.empty() ? OnCompleteAction : OnErrorAction)
    told(failure.empty() ? request.get().text : failure);
  if (page)
    tellPage(page, "send_result",
             failure.empty() ? CSerialize::Result("0", "전송성공") : CSerialize::Result("-1", "전송실패"));
  if (_imagePathList) _imagePathList->clear();
  object().destroy();
}

// --- a guild's mark; the address is the operator's own, whatever the caller names

void ImageUploader::ClickUploadBtn(const std::string& imgPath, const std::string&, const Sprite& selectedImg) {
  sampleImage = selectedImg;
  _ImgPath = imgPath;
  upload_.stop();
  upload_ = start(uploadMark());
}
Routine ImageUploader::uploadMark() {
  const auto bytes = Files::read(_ImgPath);
  if (!bytes) throw Failure("no picture: " + _ImgPath);
  const Http::Form form{{"imgfile", *bytes, "sampleimage.png", "image/png"}, {"token", GameMain::CharJWT}};
  const std::string address = DEFINE_URL::munpa_upload_url;
  const Http::Transfer request = Http::upload(address, form);
  Log::log("받은 url: {}", address);
  co_await request;
  const Http::Reply& reply = request.get();
  Log::log("결과: {}", reply.status);
  Log::log("에러: {}", reply.error);
  Log::log("텍스트: {}", reply.text);
  const bool taken = Json::parse(reply.text)["success"].flag();
  taken ? toastGood("이미지 등록 성공") : toast("이미지 등록 실패");
  guild::closeMarkPanel(taken);
  Log::log("성공여부 : {}", taken ? "True" : "False");
}
