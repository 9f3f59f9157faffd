#pragma once
#include "engine/Precompiled.h"
#include "engine/content/ContentPackage.h"
#include "engine/draw/Sprites.h"
#include "engine/services/PackageCache.h"
#include "engine/ui/View.h"

class AudioSource;
class Camera;
class Json;
class ConfirmManager_Update;
class LoadingUIManager;
class LogToTextScript;
class Video;

// Where the content comes from.
enum class enum_EditorDataType {
  리소스폴더에서 = 0,         // built into the program: no tables, for trying out scenes
  스트리밍폴더에서_번들 = 1,  // packages that came with the program
  웹다운로드_번들 = 2         // packages that the operator publishes
};

enum class enum_SERVER_IP {
  내부테스트_서버 = 0,
  내부테스트_서버_6층 = 1,
  라이브_서버 = 2,  // asks the operator's version service first
  QA_서버 = 3       // from here on one for each developer
};

// Test accounts are numbered from 0.
enum class enum_TestJWT { T1 = 0, T80 = 79 };

// The start-up object. It stands in the first scene, survives all others, and takes the player from one to the next:
// version check, content packages, login scene, maps, and the loading screens between them.
class SceneProcess : public View {
 public:
  WIDGETS(UpdateScreen, Text_Log, Text_UpdateScene, Text_Version, Image_Update, GameRatingScreen, LoadingImagesUIParent)
  CLICKS(OpeningVideo_End, ClickBundleVideoSoundOnOff)
  Ref<::ConfirmManager_Update> ConfirmManager_Update;  // asks before a large download
  Ref<LogToTextScript> _LogToTextScript;               // for testers, above everything

  // --- the build and its operator
  enum_SERVER_IP SERVER_IP = enum_SERVER_IP::라이브_서버;
  enum_EditorDataType EditorDataType = enum_EditorDataType::웹다운로드_번들;
  int iVersion_Season = 0, iVersion_Client = 0, iVersion_Store = 0, iVersion_SVN = 0;
  int iVersion_Bundle = 0;  // of the content
  int BundleVer = 0, ClientVer = 0;
  std::string strBundleURL;         // base address of the content packages
  std::string packageFolder;        // where those lie that came with the program
  std::string gainedKey, gainedIv;  // hexadecimal, for the tables
  bool IOSReview = false;           // a store looks at the program: web pages and some features are hidden
  int OpeningVideoLimitCount = 1;
  std::string strCurServerName, strCurWorldName;

  int GetClientVer() const { return ClientVer; }
  int GetBundleVer() const { return BundleVer; }
  std::string GetVersionString() const;
  void SetCurServer(std::string name) { strCurServerName = std::move(name); }
  const std::string& GetCurServer() const { return strCurServerName; }
  void SetCurWorld(std::string name) { strCurWorldName = std::move(name); }
  const std::string& GetCurWorld() const { return strCurWorldName; }
  void SetLog(std::string_view strLog, bool bClear = false, bool bAlarm = false) const;  // the flags change nothing

  // --- start-up: each step begins the next
  void GameStart();
  Routine GetVersion();
  Routine UpdateProcess();
  Routine GameRatingScreenStart();
  void AfterUpdate_Set();  // another language source: every text on the screen follows

  // Ends the start-up with a message; its button leaves the game.
  void CheckInternet();  // the line is gone
  void stopStartUp(std::string_view message);
  void CheckInternet_ConfirmRecive(bool confirm);
  void DisConnect_ConfirmRecive(bool confirm);
  void SoftUpdate_ConfirmRecive(bool confirm);

  // --- stores and pages
  static constexpr int STORE_GALAXY = 0, STORE_GOOGLE = 1, STORE_APPLE = 2, STORE_ONE = 3, STORE_WIN = 4;
  int getStore() const;  // -1: none that we know
  std::string getStoreURL() const;
  void StoreOpen() const;
  void Cafe_ConfirmRecive(bool confirm);
  void Announce_ConfirmRecive(bool confirm);
  void Store_ConfirmRecive(bool confirm);
  void StoreMoveAsk_ConfirmRecive(bool confirm);

  // --- content packages
  std::vector<std::string> assetbundle_list;           // lines of the operator's list
  int assetbundle_DownLoadCheck = 0;                   // entries still to be loaded
  float fBundleDownLoadSize = 0, fDownloadedSize = 0;  // MB: all that is out of date, and what has come of it
  int bundleIndex = 0, bundleDownloadCnt = 0;
  bool bLowBundle = false;  // the player's answer on a device with little memory

  Routine DownLoad_Assetbundle_list();
  void Connect_ConfirmRecive(bool confirm);
  void Connect_ConfirmRecive2(bool confirm);
  Routine BundleDownLoad();
  Routine AssetBundleLoad_New();
  std::string GetBundleURL();
  Routine _GetBundle(int mapIdx, std::function<void(const Asset*)> callback);  // none: the map has no objects
  void ClearCache();
  void ClearCache_ConfirmRecive(bool confirm);
  bool LowMemoryCheck() const { return bLowBundle; }

  // Loaders: version, size in MB, the text of a large download with its marks, the text of a small one.
  Routine LoadDataInfoFromBundle(std::string bundleName, int bundleVer, float size, std::string strDownExplain,
                                 std::string strDownExplain2);
  Routine LoadSpriteAtlasDataFromBundle(int bundleVer, float size, std::string strDownExplain,
                                        std::string strDownExplain2);
  Routine Load_LoginBGEffectsPrefab_FromBundle(int bundleVer, float size, std::string strDownExplain,
                                               std::string strDownExplain2);
  Routine LoadTextDataFromBundle(int bundleVer, float size, std::string strDownExplain, std::string strDownExplain2);
  Routine LoadDataFromResources();
  void openNpcSkills();  // what monsters' skills look like, once one is used
  void RequestAtlas(const std::string& atlasName, const std::function<void(const std::string& atlas)>& callback) const;

  // --- tables
  std::array<uint8_t, 480> textHashs{};  // digests of the tables below, 32 bytes each, for the game server
  const std::array<uint8_t, 480>& TextHashs() const { return textHashs; }
  std::vector<std::string> hashValidTexts{"Vovadu_DoonGapJadeInfo",  "Vovadu_ExpInfo",         "Vovadu_GachaRateInfo",
                                          "Vovadu_ItemCreationInfo", "Vovadu_ItemEnchantInfo", "Vovadu_ItemInfo",
                                          "Vovadu_ItemRedraw",       "Vovadu_NPCInfo",         "Vovadu_Relics",
                                          "Vovadu_SinSeongInfo",     "Vovadu_SoulFireInfo"};
  void LoadTextData(const std::vector<Asset>& textData);
  void SaveTextDataHash(const Asset& text);
  void UpdateLangouageSouce(const Asset* text);
  Routine LoadTextDataFromResources();

  // --- packages kept as files
  std::string bundleBase64Key, bundleBase64Iv;
  static std::string GetHashBundleName(std::string_view name);
  std::string GetHashBundlePath(const std::string& folder, std::string_view name) const;
  static bool CheckEncrypt(std::string_view name);
  std::string CheckAndEncrypt(std::string bytes, std::string_view name) const;
  std::string Decrypt(std::string bytes, std::string_view name) const;
  void SaveToFile(const std::string& folder, std::string bytes, const std::string& name) const;
  void SaveToFileAsync(const std::string& folder, std::string bytes, const std::string& name) const;
  Package GetAssetBundleFromPCBundle(const std::string& folder, const std::string& name) const;
  static std::string StringToByteArray(std::string_view text);

  // --- the packets' key
  void GetNetKey(const std::string& Value1, const std::string& Value2, const std::string& Value3);
  void ComputeNetKey(std::string_view Value);

  // --- developers
  enum_TestJWT TestJWT = enum_TestJWT::T1;
  std::vector<std::string> _SERVER_IP, _TestJWT;
  static std::vector<std::string> list_DebugUUID;
  std::string GetServerIP() const;
  std::string GetTestJWT() const;
  std::string GetTestJWT(int arr) const;  // past the end: the last one
  static void AddDebugID();
  static bool DebugID_Check();

  // --- scene changes
  Ref<SceneObject> loadingUI;  // the loading screen in use
  Ref<LoadingUIManager> _LoadingUIManager;
  Ref<Control> slider;                // bar of the loading picture in use
  std::string _strLoadingPrefabName;  // that picture, so that the next scene shows it again
  Ref<SceneObject> Manager, NetworkManager, Canvas, Canvas_UICover, Canvas_UI_Blur, MainCamera_Login, LoginUI, PlayUI,
      UIManager;
  Ref<Camera> Camera_UI, Camera_UI_Blur;
  uint32_t basicCullingMask = 0;  // layers that the main camera normally shows

  void ChangeScene(std::string sceneName, std::string strLoadngImage, std::string strMapInfoIndex);
  static bool changesScene();    // does a change run now?
  static bool mapOutstanding();  // and will it still tell the server that its map stands?
  Routine StartLoad(std::string sceneName, std::string strLoadngImage, std::string strMapInfoIndex);
  Routine BeginLoadScene(std::string sceneName, std::string strLoadngImage);
  Routine LoadScene(std::string sceneName);
  Routine EndLoadScene(std::string sceneName, std::string strMapInfoIndex);
  Routine loadingUIOff();
  Routine DailyDungeonCheck();
  Routine PartyDungeonCheck();
  void FakeProgressCall();
  void GoScene_Vovadu_Login();
  void SetLoadingUI(std::string_view Explain, float progress);  // -1: no bar
  void GetLoadingUI();

  // --- music, videos and cameras
  Ref<AudioSource> UpdateAndLogin_AudioSource;
  Ref<Video> OpeningVideoPlayer, BundleVideoPlayer;
  Ref<SceneObject> OpeningVideoCon, OpeningVideoSkipBtn,
      _VideoMuteObj;  // the last: the sound switch with its two icons
  Ref<SceneObject> PostProcess, PostProcess_Tutorial;
  float fLoadingVolume = 1;
  std::string UpdateClip;
  RoutineHandle videoCoroutine;
  bool _bVideoSkip = false, _bVideoMute = false;
  OrderedMap<std::string, std::shared_ptr<const Sprite>> dicBGSprite;

  void UpdateAndLogin_AudioPlay(bool bPlay);
  void SetAudioVolume();
  Routine OpeningVideo();
  void OpeningVideo_End();
  void PlayBundleVideo();
  void StopBundleVideo();
  void ClickBundleVideoSoundOnOff();
  void SetCameraSaveMode(bool bSaveMode);
  void SetCameraFullUIMode(bool bFullMode);
  const Sprite* GetSprite(const std::string& strKey);
  std::string GetRandomString() const;
  const Sprite* GetRandomSprite();
  void PostProcess_Change(bool bActive);

  void onBuilt() override;
  void onCreated() override;
  void onStarted() override;
  void onFrame() override { fitOutput(); }
  void onPaused(bool paused) override;
  void onDestroyed() override;

 private:
  // One row of the operator's list.
  struct PackageRow {
    std::string name;
    int version = 0;
    float size = 0;
    std::string progress, applying;
  };
  Routine fetchNpcSkills(PackageRow row);
  static std::optional<PackageRow> readRow(const std::string& line);
  // Brings a package and shows how far it is. When it can't be had, the player is told and the start-up ends here.
  Routine fetch(PackageRow row, Later<Package> result);
  void loaded(const std::string& name, int version);  // it is noted, the older ones go
  void showProgress(const PackageRow& row, float arrived);
  bool countDownloads();
  std::vector<Later<PackageCache::Delivery>> openCached();
  void ask(int buttons, std::string_view text, std::string_view title, std::function<void(bool)> answer);
  void readReply(const Json& reply);  // both throw when it lacks something
  void takeReply(const Json& reply);
  void showPicture(bool shown);  // another loading picture, with its bar at 0
  void setBar(float progress);
  void takePictureAway();
  void hideLoadingUI();  // unless a fade or a question that began meanwhile goes on
  void stopClosing();
  Routine prepareFieldScene(std::string mapIndex);
  Routine prepareLoginScene();
  void leaveForServerSelect();  // the way on when a map can't be entered
  Ref<Camera> mainCamera() const;
  void resetMainCamera();
  void takeLoginScene();  // the objects that live on in the scenes that follow
  Routine showOpeningVideo();
  Routine FakeProgress();
  void applySoundChoice(Video& video);
  void showSoundSwitch();

  void fitOutput();
  Vec2 fitted_;  // what the picture measured when it was last looked at

  RoutineHandle fakeProgress_, change_, closing_, npcSkills_;
  bool readyTold_ = false;  // the server knows that the map of the present change stands
};

namespace GameMain {
extern State<Ref<SceneProcess>> sceneProcess;
}
