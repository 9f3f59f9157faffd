#pragma once
#include "core/Hook.h"
#include "engine/Precompiled.h"
#include "engine/draw/Sprites.h"
#include "engine/scene/Component.h"
#include "engine/services/Http.h"

class WebView;

enum class ImageType { PNG = 0, JPG = 1 };

// Made smaller until no side is longer, in pixels: the operator needs no more. None when it is no picture.
std::shared_ptr<Picture> loadPicture(const std::string& path, float longestSide = 512);

// Posts pictures to the operator: one, those of an inquiry, or a guild's mark. An uploader of its own serves one
// upload.
class ImageUploader : public Component {
 public:
  using Told = std::function<void(const std::string& text)>;
  using Arguments = std::vector<std::pair<std::string, std::string>>;

  static ImageUploader& Initialize();
  ImageUploader& SetUrl(std::string serverUrl) { return url = std::move(serverUrl), *this; }
  ImageUploader& SetTexture(std::shared_ptr<Picture> texture) { return imageTexture = std::move(texture), *this; }
  ImageUploader& SetFileName(std::string filename) { return fileName = std::move(filename), *this; }
  ImageUploader& SetFieldName(std::string name) { return fieldName = std::move(name), *this; }
  ImageUploader& SetType(ImageType type) { return imageType = type, *this; }
  ImageUploader& OnError(Told told) { return OnErrorAction = std::move(told), *this; }
  ImageUploader& OnComplete(Told told) { return OnCompleteAction = std::move(told), *this; }
  ImageUploader& SetImagePathMulti(std::shared_ptr<std::vector<std::string>> path) {
    return _imagePathList = std::move(path), *this;
  }

  void Upload();
  void Upload_MultiImage(std::shared_ptr<WebView> page, Arguments args);
  void ClickUploadBtn(const std::string& imgPath, const std::string& webPath, const Sprite& selectedImg);

  Sprite sampleImage;  // chosen for a guild's mark

 private:
  bool hasAddress() const;
  std::string encoded(const Picture& picture) const;
  const char* extension() const { return imageType == ImageType::PNG ? "png" : "jpg"; }
  Http::Field file(const std::string& number, const Picture& picture) const;
  Routine uploadOne();
  Routine uploadSeveral(std::shared_ptr<WebView> page, Arguments args);
  Routine uploadMark();

  std::shared_ptr<Picture> imageTexture;
  std::string fieldName, fileName = "defaultImageName", url;
  ImageType imageType = ImageType::PNG;
  Told OnErrorAction, OnCompleteAction;
  std::shared_ptr<std::vector<std::string>> _imagePathList;  // the caller's: emptied afterwards
  std::string _ImgPath;
  RoutineHandle upload_;
};

namespace guild {
void closeMarkPanel(bool isNew);  // the guild has another mark
}
