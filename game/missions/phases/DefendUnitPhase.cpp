/*
 * Lets a companion walk to his work and be attacked there for a set time, while a popup shows his
 * health and the clock. `BeDefended` leads through it in order: walk, work, battle, countdown,
 * goodbye, win. Beside it a watcher passes his health to `FollowHealth` each frame, which can lose
 * the phase at any point of the battle. Signals start and stop the waves of enemies, and the
 * hero's death pauses clock and enemies until the mission continues. The companion stays after the
 * phase ends and is destroyed in `OnClear`.
 */
#include "game/missions/phases/DefendUnitPhase.h"

#include "base/container/Container.h"
#include "base/events/SignalBus.h"
#include "engine/assets/ContentRule.h"
#include "engine/flow/Waits.h"
#include "engine/scene/SceneObject.h"
#include "game/combat/ICombatManager.h"
#include "game/core/GameTime.h"
#include "game/core/IAssetDatabase.h"
#include "game/enemies/BrainConfig.h"
#include "game/enemies/IActiveEnemyProvider.h"
#include "game/enemies/IBotTargetsStorage.h"
#include "game/enemies/IBotsBrain.h"
#include "game/enemies/IEnemyController.h"
#include "game/interactions/InteractionSignals.h"
#include "game/interactions/UnitInteractionController.h"
#include "game/missions/ISpawnPoint.h"
#include "game/missions/ISpawnPointsProvider.h"
#include "game/missions/phases/AbstractPhase.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/movement/NavMeshMovement.h"
#include "game/signals/CampaignSignals.h"
#include "game/signals/WaveSignals.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/SkillModel.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitFactory.h"
#include "game/units/IUnitState.h"
#include "game/units/IsDead.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitPreset.h"
#include "game/units/UnitSignals.h"
#include "studio/routines/WatchEachFrame.h"
#include "ui/battle/missions/DefendObjectMissionPopupViewModel.h"
#include "ui/navigation/IWindowProvider.h"

namespace rooftop {

namespace {

class DefendUnitPhase final : public AbstractPhase
{
public:
	DefendUnitPhase(const DefendUnitPhaseConfig& config, SignalBus& signals, IUnitFactory& units,
		const ISpawnPointsProvider& points, IWindowProvider& windows, IBotTargetsStorage& targets,
		IBotsBrainConfigStorage& brainConfigs, const IPlayerProvider& players, const IActiveEnemyProvider& enemies,
		const IAssetDatabase& assets)
		: AbstractPhase(config), _config(config), _signals(signals), _units(units), _points(points), _windows(windows),
		  _targets(targets), _brainConfigs(brainConfigs), _players(players), _enemies(enemies), _assets(assets) {}

private:
	Flow<> OnPrepare() override
	{
		// Fetched and hidden here, so the later steps can use `_popup` without a test. `OnClear`
		// does test it, as it may be called without a preparation.
		_popup = _windows.GetPopup<DefendObjectMissionPopupViewModel>(true);
		_popup->Hide.Execute();
		co_return;
	}

	void OnEnter() override
	{
		WhileEntered(_signals.Subscribe<UnitDeathSignal>([this] { SetPause(true); })); // of the player
		WhileEntered(_signals.Subscribe<CampaignMissionContinueSignal>([this] { SetPause(false); }));
		WhileEntered(_players.OnSpawnPlayer().Subscribe([this] { DecodeAnew(); }));
		// Has to come before `BeDefended`, which uses `_unit` from its first step.
		SpawnUnit();
		Run(BeDefended());
	}

	void SpawnUnit()
	{
		const ISpawnPoint& place = _points.Get(_config.DefentUnitInitialPosition);
		IUnit& unit = _units.SpawnPlayerCompanion(_config.UnitToDefend, place.Position(), place.Rotation());
		unit.State().InitHealthLimit(_config.DefendUnitHealth);
		unit.State().SetAttractivenessAsTarget(_config.TargetAttractiveness);
		unit.SetActive(true);
		_unit = unit;
		Talk().SetUp(_config.InteractableObjectId, _config.InteractionBeginMission, _config.InteractionAreaRadius);
	}

	// Needs a living `_unit` whose object carries this controller, as neither is tested.
	UnitInteractionController& Talk() const { return *_unit->Body().Transform().Find<UnitInteractionController>(); }

	Flow<> BeDefended()
	{
		co_await WalkToWork();
		// Set after the walk, so a hero who spawns while the companion is still walking doesn't
		// make him start work on the way.
		_isDecoding = true;
		Decode();
		co_await Seconds(_config.BattleStartDelay);
		StartBattle();
		co_await CountTime();
		EndBattle();
		// The goodbye is a talk with the hero, so it waits until he is there, active and alive.
		co_await Until([this] { return IsPlayerFree(); });
		co_await SayGoodbye();
		CompletePhase(true);
	}

	Flow<> WalkToWork()
	{
		Talk().DisableIdleActions();
		Talk().SetInteractionState(false);
		const Vector3 work = _config.ObjectActionLookTarget->Position();
		NavMeshMovement way(*_unit);
		// The authored position is first turned into a point that the movement accepts. `Move` is
		// then called once a frame until it reports the arrival.
		const Vector3 place = way.ValidatePoint(_config.ObjectActionPosition->Position());
		while (!way.Move(place, true))
			co_await NextFrame();
		way.StopMovement();
		_unit->Movement().LookAtTarget(work, true);
	}

	void Decode()
	{
		IActiveSkillsManager& skills = _unit->CombatManager().ActiveSkills();
		skills.Add(_config.ZidoDecodingSkill);
		skills.Use(*_config.ZidoDecodingSkill);
	}

	// He looks up when another hero comes to his help.
	void DecodeAnew()
	{
		// A hero can spawn at any time in the phase: before the work has begun, after the battle,
		// or when the companion is dead. In these cases there is nothing to restart.
		if (!_isDecoding || !_unit || IsDead(*_unit))
			return;
		// Ends the skill in use, so that `Decode` can start it from the beginning.
		_unit->CombatManager().InterruptAll();
		Decode();
	}

	void StartBattle()
	{
		// His brain config is in place before he becomes a target, so enemies who choose him find
		// it. The waves are told to start last, when the popup is up and his health is watched.
		_brainConfigs.SetConfigForTarget(*_unit, _config.TargetBrainConfig);
		_targets.Add(*_unit);
		ShowPopup();
		// A companion who no longer exists counts as health 0, which loses the phase in the same
		// way as his death.
		WhileEntered(WatchEachFrame([this] { return _unit ? _unit->State().Health().Value() : 0; },
			[this](int health) { FollowHealth(health); }));
		_signals.Tell(StartInfinityWavesSignal{});
	}

	void ShowPopup()
	{
		// All values are set before `TryShow`, so the popup doesn't open with those of an earlier
		// battle.
		_popup->Duration.Set(_config.DefendDuration);
		_popup->MaxHealth.Set(static_cast<float>(_config.DefendUnitHealth));
		_popup->Health.Set(static_cast<float>(_config.DefendUnitHealth));
		_popup->DefendMissionActivated.Set(true);
		_popup->ProgressLabelKey.Set(_config.LocalizedProgressLabelString);
		_popup->UnitName.Set(_config.LocalizedUnitNameString);
		_popup->UnitImage.Set(_assets.GetSprite(_config.UnitSprite));
		_popup->TryShow.Execute();
	}

	void FollowHealth(int health)
	{
		_popup->Health.Set(static_cast<float>(health));
		// Health is a whole number, so 1 still goes on and 0 loses. The test of the state keeps
		// the phase from being lost twice, since the watcher may report again.
		if (health >= 1 || State() != MissionState::InProgress)
			return;
		// The result is set first, because `CompletePhase` isn't given one here.
		SetState(MissionState::CompleteWithFail);
		_signals.Tell(StopInfinityWavesSignal{});
		HidePopupLater();
		CompletePhase();
	}

	// He stands still while he talks to somebody else, and enemies wait for him.
	bool IsPlayerFree() const
	{
		const IUnit* player = _players.Player();
		return player && player->IsActive() && !IsDead(*player);
	}

	Flow<> CountTime()
	{
		// Time is added after each frame, and the loop ends once it exceeds the duration. With a
		// duration of 1 and frames of 0.25 seconds the fourth frame gives 1.0, which still passes,
		// and the fifth gives 1.25 and ends it. Paused frames add nothing.
		for (float elapsed = 0; elapsed <= _config.DefendDuration;)
		{
			co_await NextFrame();
			if (_isPaused)
				continue;
			elapsed += FrameTime();
			// Gets the seconds that have passed, not those that remain: 20 seconds into a battle
			// of 60 it is 20.
			_popup->TimeLeft.Set(elapsed);
		}
	}

	void EndBattle()
	{
		_isDecoding = false;
		HidePopupLater();
		// The watcher runs until the phase is left, so without this a late hit could still lose it
		// during the goodbye.
		_unit->State().Attributes().TryApply(UnitAttribute::Invulnerable);
		_signals.Tell(StopInfinityWavesSignal{});
		_unit->CombatManager().InterruptAll();
	}

	Flow<> SayGoodbye()
	{
		// Hidden when the work is done. `OnClear` shows it again for another attempt.
		if (_config.ObjectActionLookTarget)
			_config.ObjectActionLookTarget->SetActive(false);
		// Replaces the opening conversation on the same controller with the closing one, whose
		// flow is handed to the caller to wait for.
		Talk().SetUp(_config.InteractableObjectId, _config.InteractionCompleteMission, _config.InteractionAreaRadius);
		return Talk().StartInteraction();
	}

	// While the player is dead nobody fights and no time passes.
	void SetPause(bool isPaused)
	{
		_isPaused = isPaused;
		// A copy, so that the loop holds even if switching an enemy changes the provider's list.
		// Each reference is tested, as an enemy may vanish meanwhile.
		const std::vector<Ref<IEnemyController>> enemies(_enemies.ActiveEnemy().begin(), _enemies.ActiveEnemy().end());
		for (const Ref<IEnemyController>& enemy : enemies)
			if (enemy)
				enemy->SetEnableAI(!isPaused);
	}

	void HidePopupLater() { _hiding.Start(HidePopup()); }

	Flow<> HidePopup()
	{
		co_await Seconds(2);
		_popup->Hide.Execute();
	}

	void OnExit() override
	{
		_isDecoding = false;
		// If the phase is left while the hero is dead, the enemies would otherwise stay without
		// their AI.
		if (_isPaused)
			SetPause(false);
	}

	void OnClear() override
	{
		// Stops a delayed hide, which would otherwise act on the popup after this clear.
		_hiding.Stop();
		if (_popup)
		{
			_popup->DefendMissionActivated.Set(false);
			_popup->Hide.Execute();
		}
		if (_config.ObjectActionLookTarget)
			_config.ObjectActionLookTarget->SetActive(true);
		// Emptied first, so a second clear finds nothing to do.
		const Ref<IUnit> unit = std::exchange(_unit, {});
		if (!unit)
			return;
		// Listeners, brain configs and targets all get the unit or its controller by reference, so
		// they are told before its object is destroyed.
		_signals.Tell(OnBeginDestroyInteractableObjectSignal{*unit->Body().Transform().Find<UnitInteractionController>()});
		_brainConfigs.ResetConfig(*unit);
		_targets.Remove(*unit);
		unit->Body().Destroy();
	}

	const DefendUnitPhaseConfig& _config;
	SignalBus& _signals;
	IUnitFactory& _units;
	const ISpawnPointsProvider& _points;
	IWindowProvider& _windows;
	IBotTargetsStorage& _targets;
	IBotsBrainConfigStorage& _brainConfigs;
	const IPlayerProvider& _players;
	const IActiveEnemyProvider& _enemies;
	const IAssetDatabase& _assets;
	std::shared_ptr<DefendObjectMissionPopupViewModel> _popup;
	Ref<IUnit> _unit;
	// From his arrival until the end of the battle or the exit.
	bool _isDecoding = false;
	bool _isPaused = false;
	Flows _hiding{*this}; // of the popup, also when the phase is over
};

} // namespace

DESCRIBE_DERIVED(DefendUnitPhaseConfig, IPhaseConfig, DefendDuration, DefendUnitHealth, UnitToDefend, UnitSprite,
	LocalizedUnitNameString, LocalizedProgressLabelString, TargetAttractiveness, TargetBrainConfig, DefentUnitInitialPosition,
	InteractionBeginMission, InteractionAreaRadius, ObjectActionPosition, ObjectActionLookTarget, BattleStartDelay,
	ZidoDecodingSkill, InteractionCompleteMission, InteractableObjectId)
RULE(DefendUnitPhaseConfig, UnitToDefend, Needed())
RULE(DefendUnitPhaseConfig, ZidoDecodingSkill, Needed())
RULE(DefendUnitPhaseConfig, DefendUnitHealth, AtLeast(1))

std::shared_ptr<IPhase> DefendUnitPhaseConfig::CreatePhase(Container& services) const
{
	return services.Create<DefendUnitPhase>(*this);
}

} // namespace rooftop
