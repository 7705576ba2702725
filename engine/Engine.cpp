/*
 * Joins the frame loop, the services and the parts found by `Current()` into one run. The
 * constructor hooks the container into the phases of a frame, makes the parts in a fixed order,
 * loads the content and hands the services to the scenes. The destructor takes this down again.
 */
#include "engine/Engine.h"

#include "base/Log.h"
#include "engine/assets/Assets.h"
#include "engine/assets/ContentFolder.h"
#include "engine/cameras/CameraLoop.h"
#include "engine/flow/FlowScheduler.h"
#include "engine/frame/FrameLoop.h"
#include "engine/input/Input.h"
#include "engine/phone/AppLife.h"
#include "engine/phone/IAdsMediation.h"
#include "engine/phone/IAppServices.h"
#include "engine/phone/IAttribution.h"
#include "engine/phone/ICrashReporter.h"
#include "engine/phone/IDevice.h"
#include "engine/phone/IHaptics.h"
#include "engine/phone/IInAppReview.h"
#include "engine/phone/ILocalNotifications.h"
#include "engine/phone/IOnlineServices.h"
#include "engine/phone/IRemoteValues.h"
#include "engine/phone/ITestLab.h"
#include "engine/phone/IVibrator.h"
#include "engine/phone/IWatchdog.h"
#include "engine/physics/Physics.h"
#include "engine/preferences/DataFolder.h"
#include "engine/preferences/Preferences.h"
#include "engine/scene/Scenes.h"
#include "engine/tween/Tweens.h"

namespace rooftop {

namespace {

template<class... Interfaces>
void BindCurrent(Container& services)
{
	(services.BindInstance(Interfaces::Current()), ...);
}

} // namespace

Engine::Engine(const EngineOptions& options)
{
	if (!options.Log.empty())
		Log::Current().WriteTo(options.Log, options.ShowsLog);

	FrameLoop& frame = FrameLoop::Current();
	// These calls hold `this`, so the engine must stay where it was made.
	frame.Add(FramePhase::PhysicsTicks, [this] { _services.FixedTick(); });
	frame.Add(FramePhase::Ticks, [this] { _services.Tick(); });
	frame.Add(FramePhase::LateTicks, [this] { _services.LateTick(); });

	// What is made later ends earlier.
	Input::Current();
	FlowScheduler::Current();
	Tweens::Current();
	CameraLoop::Current();
	DataFolder::Current().Path = options.Preferences;
	if (!options.Preferences.empty())
		Preferences::Current().Open(options.Preferences);
	Assets& assets = Assets::Current();
	std::vector<std::string> content = options.Content;
	if (content.empty())
		content.push_back(FindContentFolder());
	// The first folder is the shared one and must come before the rest, which may name its assets.
	assets.LoadShared(content.front());
	for (std::size_t i = 1; i < content.size(); ++i)
		assets.Load(content[i]);
	Physics::Current();
	AppLife::Current();

	BindCurrent<IAdsMediation, IAppServices, IAttribution, ICrashReporter, IDevice, IHaptics, IInAppReview,
		ILocalNotifications, IOnlineServices, IRemoteValues, ITestLab, IVibrator, IWatchdog>(_services);
	Scenes::Current().SetServices(&_services);
}

Engine::~Engine()
{
	// Listeners hear of the end while the services still exist. The scenes go last, but before the
	// container itself, whose address they were given.
	AppLife::Current().Quitting.Tell();
	_services.Dispose();
	Scenes::Current().Clear();
}

void Engine::Frames(int count, float seconds)
{
	// Asked before each frame: if the game quits in the third of 60, the other 57 don't run.
	for (int i = 0; i < count && !AppLife::Current().HasQuit(); ++i)
		FrameLoop::Current().RunFrame(seconds);
}

} // namespace rooftop
