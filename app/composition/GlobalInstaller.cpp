/*
 * Composes the game's own services in one container. Signals, logger and configs come first, then
 * assets, storage and remote configs, then the rules, and after them one installer for each area
 * of play, from the phone to the testers' panel. The small functions at the top group bindings
 * that belong together, and InstallBindings alone decides their order. That order reaches into the
 * run: it settles who is initialised first, and it orders scene tenants across installers.
 */
#include "app/composition/GlobalInstaller.h"

#include "app/composition/AdsInstaller.h"
#include "app/composition/AudioInstaller.h"
#include "app/composition/CamerasInstaller.h"
#include "app/composition/CityInstaller.h"
#include "app/composition/CombatInstaller.h"
#include "app/composition/EnemiesInstaller.h"
#include "app/composition/FlowInstaller.h"
#include "app/composition/InteractionsInstaller.h"
#include "app/composition/MissionsInstaller.h"
#include "app/composition/MovementInstaller.h"
#include "app/composition/PhoneInstaller.h"
#include "app/composition/SkillsInstaller.h"
#include "app/composition/TestersInstaller.h"
#include "app/composition/UnitsInstaller.h"
#include "app/payments/SubscriberStatus.h"
#include "app/remote/ForceUpdateConfigModifier.h"
#include "app/remote/ForceUpdateConfigProvider.h"
#include "app/remote/GameConfigModifier.h"
#include "app/remote/GameConfigProvider.h"
#include "app/settings/AppBuildInfoProvider.h"
#include "app/settings/DevelopmentSettings.h"
#include "app/settings/LanguageController.h"
#include "app/signals/GameMetricController.h"
#include "app/signals/GameSignalBus.h"
#include "app/signals/SignalsBindingUtility.h"
#include "app/storage/DeviceSettingsProvider.h"
#include "app/storage/GameMigrateService.h"
#include "app/storage/GameStateMender.h"
#include "app/storage/GameStateRecovery.h"
#include "app/storage/GameStateStorage.h"
#include "app/storage/JsonSerializer.h"
#include "app/storage/SavingNotice.h"
#include "app/windows/ViewSelectionProviders.h"
#include "base/container/Container.h"
#include "engine/EngineSettings.h"
#include "engine/assets/Assets.h"
#include "engine/phone/IDevice.h"
#include "engine/rendering/RenderFeature.h"
#include "game/core/AssetDatabase.h"
#include "game/core/AssetSet.h"
#include "game/core/ConfigData.h"
#include "game/flow/SceneLoader.h"
#include "metagame/config/BindConfiguration.h"
#include "metagame/rules/BindRules.h"
#include "metagame/rules/game/SystemTimeProvider.h"
#include "studio/EngineLogger.h"
#include "studio/MockLogger.h"
#include "studio/TechFunnelLogger.h"
#include "studio/config/ConfigProviderService.h"
#include "studio/effects/EffectsPoolsManger.h"
#include "studio/rendering/RenderPipelineRendererFeatureService.h"
#include "studio/scene/GameObjectFactory.h"
#include "studio/time/TimeScaleService.h"

namespace rooftop {

namespace {

// Chosen once, while binding. A development build gets EngineLogger and any other build gets
// MockLogger, and both stand behind ILogger, so users need not know which one they have.
void BindLogger(Container& container)
{
	if (IDevice::Current().Facts().IsDevelopmentBuild)
		container.Bind<EngineLogger>().As<ILogger>().Single();
	else
		container.Bind<MockLogger>().As<ILogger>().Single();
}

void BindConfigs(Container& container)
{
	// The asset is fetched during binding, so Assets must already be able to supply "ConfigData"
	// when this runs.
	auto configs = Assets::Current().Get<ConfigData>("ConfigData");
	// Built by hand and bound as an instance, because it is made from the loaded asset and not
	// from services in the container.
	container.BindInstance(std::make_shared<ConfigProviderService>(*configs)).As<IConfigProviderService>();
}

void BindEffectsPool(Container& container)
{
	// The dictionary of effects is bound as an instance next to the pool, so the container can
	// hand over the loaded asset without knowing where it came from.
	container.BindInstance(Assets::Current().Get<EffectsDictionaryStorage>("EffectsDictionary"));
	container.Bind<EffectsPoolsManger>().Single();
}

void BindViewSkillOwnerProviders(Container& container)
{
	// Bound under the class as well as the interface, so one object answers to both and a
	// selection made through one is seen through the other.
	container.Bind<ViewCharacterSelectionProvider>().As<ViewCharacterSelectionProvider, IViewCharacterSelectionProvider>().Single();
	container.Bind<ViewGadgetSelectionProvider>().As<ViewGadgetSelectionProvider, IViewGadgetSelectionProvider>().Single();
}

void BindRenderFeatureService(Container& container)
{
	// Just the Renderer member is bound, not the EngineSettings around it. Services that need the
	// renderer do not depend on the rest of the settings.
	container.BindInstance(Assets::Current().Get<EngineSettings>("Engine")->Renderer);
	container.Bind<RenderPipelineRendererFeatureService>().As<IRenderPipelineRendererFeatureService>().Single();
}

void BindData(Container& container)
{
	// AssetSet is a loaded asset and goes in as an instance; AssetDatabase is left for the
	// container to make.
	container.BindInstance(Assets::Current().Get<AssetSet>("AssetSet"));
	container.Bind<AssetDatabase>().As<IAssetDatabase>().Single();
	container.Bind<GameObjectFactory>().As<IGameObjectFactory>().Single();
	container.Bind<SystemTimeProvider>().As<IDateTimeProvider>().Single();
	// Settings and device id come from the same object, asked for through two interfaces.
	container.Bind<DeviceSettingsProvider>().As<IDeviceSettingsProvider, IDeviceIdProvider>().Single();
	container.Bind<SubscriberStatus>().As<ISubscriberStatus>().Single();
	container.Bind<JsonSerializer>().As<IDataSerializer>().Single();
	container.Bind<GameStateStorage>().As<IGameStateStorage, GameStateStorage>().Single();
	container.Bind<GameStateMender>().Single();
	container.Bind<GameStateRecovery>().As<GameStateRecovery, IInitialize>().Single();
	// Bound to ITick alone: it is driven by the frames, and nobody can call it through this
	// binding.
	container.Bind<SavingNotice>().As<ITick>().Single();
	// PerInjection, unlike the Single bindings around it: each user gets a modifier of its own, so
	// state in one cannot leak into another. ForceUpdateConfigModifier below follows the same
	// pattern, while both providers are shared.
	container.Bind<GameConfigModifier>().As<IGameConfigModifier>().PerInjection();
	container.Bind<GameConfigProvider>().As<IGameConfigProvider, IGameConfigVersionProvider>().Single();
	container.Bind<ForceUpdateConfigModifier>().As<IForceUpdateConfigModifier>().PerInjection();
	container.Bind<ForceUpdateConfigProvider>().As<IForceUpdateConfigProvider>().Single();
	container.Bind<AppBuildInfoProvider>().As<IAppBuildInfoProvider>().Single();
}

void BindPlay(Container& container)
{
	// The time scale service exists before the container does. Binding the current instance makes
	// users of IPauseService share it with code that calls Current() directly; letting the
	// container make another would split the pauses in two.
	container.BindInstance(TimeScaleService::Current()).As<IPauseService>();
}

void BindControllers(Container& container)
{
	// Has hooks for start and end but no interface for callers. It is bound near the end, so it is
	// initialised after the services of play that use the same hook.
	container.Bind<GameMetricController>().As<INeedInitialize, IDisposable>().Single();
	container.Bind<LanguageController>().Single();
}

} // namespace

void GlobalInstaller::InstallBindings(Container& container)
{
	TechFunnelLogger::WriteEvent("GlobalInstaller.Begin");
	container.Bind<GameSignalBus>().As<IGameMetricWriter, IGameMetricObservable>().Single();
	// Signals are declared right after the bus and ahead of the other bindings, so that services
	// made later find them known.
	SignalsBindingUtility::DeclareSignals(container);
	BindLogger(container);
	BindConfigs(container);
	container.Bind<SceneLoader>().Single();
	BindEffectsPool(container);
	BindViewSkillOwnerProviders(container);
	BindRenderFeatureService(container);
	BindData(container);
	// Configuration goes before the rules, and both before the areas of play that build on them.
	BindConfiguration(container);
	BindRules(container);
	container.Bind<DevelopmentSettings>().As<IDevelopmentSettings>().Cached();
	container.Bind<GameMigrateService>().As<IGameMigrateService>().Single();
	BindPhone(container);
	BindAds(container);
	BindPlay(container);
	// From here on the order of the installers also orders the hooks. BindInteractions precedes
	// BindCity, for example, so its scene tenant stands ahead of those in the streets, while
	// LevelEnvironment from BindFlow stands behind them.
	BindInteractions(container);
	BindUnits(container);
	BindMovement(container);
	BindCameras(container);
	BindAudio(container);
	BindSkills(container);
	BindCombat(container);
	BindEnemies(container);
	BindMissions(container);
	BindCity(container);
	BindFlow(container);
	BindControllers(container);
	BindTestersPanel(container);
	// An end event missing from the log after its begin event shows that binding stopped in
	// between.
	TechFunnelLogger::WriteEvent("GlobalInstaller.End");
}

} // namespace rooftop
