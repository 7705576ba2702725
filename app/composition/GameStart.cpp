/*
 * Starts the game by loading two scenes that stay, filling the engine's container through the
 * installers and then starting the engine. Nothing moves on by itself afterwards: the functions
 * that wait do so by running one frame at a time until a signal, a finished flow or a limit ends
 * the loop.
 */
#include "app/composition/GameStart.h"

#include "app/composition/EntryPointInstaller.h"
#include "app/composition/GlobalInstaller.h"
#include "app/composition/ServicesInstaller.h"
#include "app/composition/ViewMediatorInstaller.h"
#include "engine/Engine.h"
#include "engine/flow/Flows.h"
#include "engine/phone/AppLife.h"
#include "engine/scene/Scenes.h"
#include "game/flow/IEnvironmentCleanupService.h"
#include "game/flow/SceneLoader.h"
#include "game/signals/GameFlowSignals.h"
#include "ui/UIInstaller.h"

namespace rooftop {

namespace {

void LoadForTheWholeRun(Engine& engine, std::string_view scene)
{
	Scenes& scenes = Scenes::Current();
	auto load = scenes.Load(scene);
	// Loading advances with the frames, so waiting without running them would never end.
	while (load->Loaded().IsPending())
		engine.Frames(1);
	// The objects are marked before the next load. StartGame loads "Lasting" after "Windows", and
	// what came with the first scene has to survive that.
	for (SceneObject& object : scenes.Active().Objects())
		scenes.KeepAcrossLoads(object);
}

Flow<> Move(IEnvironmentCleanupService& cleanup, SceneLoader& scenes, std::string_view scene)
{
	// The cleanup must be finished before loading begins; awaiting both in turn keeps the old
	// scene from being replaced while it is still being cleared.
	co_await cleanup.PrepareForNewScene();
	co_await scenes.Load(SceneId(scene));
}

} // namespace

void StartGame(Engine& engine)
{
	LoadForTheWholeRun(engine, "Windows");
	LoadForTheWholeRun(engine, "Lasting");
	Container& services = engine.Services();
	ServicesInstaller::InstallBindings(services);
	// This installer is an object in a scene, so it can be found only once the loads above are
	// done.
	Scenes::Current().Find<UIInstaller>()->InstallBindings(services);
	GlobalInstaller::InstallBindings(services);
	ViewMediatorInstaller::InstallBindings(services);
	EntryPointInstaller::InstallBindings(services);
	engine.Start();
}

bool RunToLogin(Engine& engine)
{
	// 60 * 60 gives 3600 frames, which is a minute at 60 frames a second. At another frame rate
	// the limit lasts longer or shorter.
	constexpr int Minute = 60 * 60; // in frames
	bool isLoggedIn = false;
	// The lambda writes to isLoggedIn by reference. The flag is declared first and so outlives the
	// subscription, which in turn must be kept in a variable until the loop is over.
	Subscription login = engine.Services().Signals().Subscribe<LoginCompleteSignal>([&] { isLoggedIn = true; });
	for (int frame = 0; frame < Minute && !isLoggedIn; ++frame)
		engine.Frames(1);
	return isLoggedIn;
}

void VisitScene(Engine& engine, std::string_view scene)
{
	Container& services = engine.Services();
	Flows flows;
	const Task<> move = flows.Start(Move(services.Resolve<IEnvironmentCleanupService>(), services.Resolve<SceneLoader>(), scene));
	// Quitting ends the wait as well, so on return the move may still be unfinished. Flows is
	// local and goes with this function.
	while (move.IsPending() && !AppLife::Current().HasQuit())
		engine.Frames(1);
}

} // namespace rooftop
