/*
 * Plays the story parts of a mission: a whole cutscene, one animation of the hero, or a move of
 * the hero at the moment a cutscene starts. Preparation makes the cutscene ready or begins to
 * listen for it, entering starts the waits, and `OnExit` gives the hero back to the player. What
 * may outlast the phase, such as a cutscene that goes on or an attribute left on the hero, is
 * ended in `OnClear`. The phases look the hero up again for each step, because he may be missing
 * or replaced meanwhile.
 */
#include "game/missions/phases/CutscenePhases.h"

#include "base/container/Container.h"
#include "base/records/Copy.h"
#include "engine/flow/Waits.h"
#include "engine/scene/SceneObject.h"
#include "game/analytics/ILevelAnalyticService.h"
#include "game/camera/ICameraManager.h"
#include "game/flow/ICutscene.h"
#include "game/flow/ICutsceneManager.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/phases/FunctionPhase.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitInput.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitChanges.h"
#include "game/units/UnitLayers.h"
#include "game/units/UnitMotion.h"
#include "game/units/UnitSkin.h"
#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/features/IGameFeaturesConfiguration.h"

namespace rooftop {

namespace {

// A phase that tells a part of the story, and is never lost.
class CinematicPhase : public AbstractPhase
{
public:
	float ImpactToProgress() const final { return 0; }

protected:
	using AbstractPhase::AbstractPhase;

	bool TrackDetails() const final { return false; }
	// Leaving early counts as success too. A phase that overrides this has to call it, or it loses
	// that result.
	void OnExit() override { SetState(MissionState::CompleteWithSuccess); }
};

class TimelineCutscenePhase final : public CinematicPhase
{
public:
	TimelineCutscenePhase(const TimelineCutscenePhaseConfig& config, ICutsceneManager& cutscenes,
		const IPlayerProvider& players, const IGameFeaturesConfiguration& features)
		: CinematicPhase(config), _config(config), _cutscenes(cutscenes), _players(players), _features(features) {}

private:
	Flow<> OnPrepare() override
	{
		// Must come before the lookup below, which uses the cutscene's object without a test for
		// null.
		_cutscenes.PrepareCutscene(_config.CutsceneId);
		if (_config.Place)
			_cutscenes.FindCutsceneObject(_config.CutsceneId)->Place(_config.Place->Position(), _config.Place->Rotation());
		co_await NextFrame();
	}

	void OnEnter() override
	{
		if (IUnit* player = _players.Player())
		{
			BringToLife(*player);
			PutOnGround(*player);
		}
		Run(Play());
	}

	Flow<> Play()
	{
		// Gives the rebinders one update each before the cutscene plays: with 3 of them the flow
		// waits 3 updates, and then the two ends of frame that follow in both cases.
		if (_features.Get().IsOnlyOneEnemyActiveOnFrameEnabled)
			if (const ICutscene* cutscene = _cutscenes.FindCutscene(_config.CutsceneId))
				co_await Updates(cutscene->RebindersCount());
		co_await EndOfFrame();
		co_await EndOfFrame();
		if (!_cutscenes.FindCutscene(_config.CutsceneId))
		{
			CompletePhase(); // a jump to another level has just destroyed all cutscenes
			co_return;
		}
		// Runs in `_playing` and not through `Run`, so that the cutscene can go on after the phase
		// has ended by time. `OnClear` stops it.
		_playing.Start(_cutscenes.PlayCutscene(_config.CutsceneId));
		WhileEntered(_cutscenes.OnComplete.Subscribe([this] { CompletePhase(); }));
		// Without `CompletePhaseLoop` the subscription above is what ends the phase. With it, the
		// end of a cutscene and the timer race: at 5 seconds the phase ends after 5 at the latest,
		// and at 0 it ends at once while the cutscene plays on.
		if (!_config.CompletePhaseLoop)
			co_return;
		if (_config.TimeUntilMissionCompletion > 0)
			co_await Seconds(_config.TimeUntilMissionCompletion);
		CompletePhase();
	}

	// A cutscene takes the hero out of the player's hands.
	void OnExit() override
	{
		CinematicPhase::OnExit();
		if (IUnit* player = _players.Player())
			player->Input().EnableInput(true);
	}

	void OnClear() override
	{
		// The flow stops first, and then the cutscene itself, if it still exists.
		_playing.Stop();
		if (ICutscene* cutscene = _cutscenes.FindCutscene(_config.CutsceneId))
			cutscene->Stop();
	}

	// Kept by reference, so the config has to outlive the phase.
	const TimelineCutscenePhaseConfig& _config;
	ICutsceneManager& _cutscenes;
	const IPlayerProvider& _players;
	const IGameFeaturesConfiguration& _features;
	Flows _playing{*this};
};

class PlayerPlayCinematicAnimationPhase final : public CinematicPhase
{
public:
	PlayerPlayCinematicAnimationPhase(const PlayerPlayCinematicAnimationPhaseConfig& config, const IPlayerProvider& players,
		ICameraManager& cameras, ILevelAnalyticService& analytics)
		: CinematicPhase(config), _config(config), _players(players), _cameras(cameras), _analytics(analytics) {}

private:
	void OnEnter() override
	{
		// A hero who spawns during the phase gets the animation from its start. The analytics
		// event below stays outside `Begin`, so it isn't sent again for him.
		WhileEntered(_players.OnSpawnPlayer().Subscribe([this] { Begin(); }));
		Begin();
		if (const IUnit* player = _players.Player())
			_analytics.SendCutsceneStartedEvent(std::string(player->Animator().GetAnimationName(_config.Animation)));
	}

	// Again from its beginning, if another hero takes over.
	void Begin()
	{
		// The old flow must stop before a new one runs. If a hero is replaced 3 seconds into a 4
		// second animation, its wait would otherwise complete the phase 1 second later, while the
		// new hero is still playing. The changes made to the former hero are taken back before the
		// new one gets his.
		_animation.Stop();
		_changes.TakeBack();
		if (IUnit* player = _players.Player())
		{
			BringToLife(*player);
			player->State().Attributes().TryApply(UnitAttribute::CinematicPlaying);
			_changes.DisableSkillInput(*player);
			_changes.DisableMovementInput(*player);
			_changes.UseLayer(*player, LayerName::OutOfStage);
			if (SceneObject* skin = player->Skin().Transform())
				skin->SetLocalRotation(Quaternion::Identity);
		}
		// Runs without a hero too. The duration then stays 0, so the phase completes after the two
		// frames instead of hanging.
		_animation = Run(Play());
	}

	Flow<> Play()
	{
		co_await NextFrame();
		float duration = 0;
		if (IUnit* player = _players.Player())
		{
			// The camera blend is completed before the trigger, right after it and again a frame
			// later, so that one begun by the animation doesn't linger.
			_cameras.CompleteCurrentBlend();
			// The trigger returns the length of the animation in seconds. The wait for it starts a
			// frame later, so the phase doesn't end before the animation does.
			duration = player->Animator().SetTrigger(_config.Animation);
			_cameras.CompleteCurrentBlend();
		}
		co_await NextFrame();
		_cameras.CompleteCurrentBlend();
		co_await Seconds(duration);
		CompletePhase();
	}

	void OnExit() override
	{
		CinematicPhase::OnExit();
		// Taken back before the test for a hero, since the changes have to end even if he is gone.
		_changes.TakeBack();
		_isCinematic = _config.IsCinematicStateOnExit;
		IUnit* player = _players.Player();
		if (!player)
			return;
		if (!_isCinematic)
			player->State().Attributes().TryRemove(UnitAttribute::CinematicPlaying);
		player->Animator().HandleAction();
	}

	// The phase that takes `CinematicPlaying` away may never have come.
	void OnClear() override
	{
		// The flag is cleared by the exchange even when there is no hero, so a second clear does
		// nothing.
		IUnit* player = _players.Player();
		if (std::exchange(_isCinematic, false) && player)
			player->State().Attributes().TryRemove(UnitAttribute::CinematicPlaying);
	}

	const PlayerPlayCinematicAnimationPhaseConfig& _config;
	const IPlayerProvider& _players;
	ICameraManager& _cameras;
	ILevelAnalyticService& _analytics;
	UnitChanges _changes;
	// Kept so that `Begin` can stop it when the hero is replaced.
	Task<> _animation;
	bool _isCinematic = false; // the hero keeps `CinematicPlaying` after the end
};

class SetPlayerPositionAndRotationAfterCutsceneStartPhase final : public FunctionPhase
{
public:
	SetPlayerPositionAndRotationAfterCutsceneStartPhase(const SetPlayerPositionAndRotationAfterCutsceneStartPhaseConfig& config,
		const IPlayerProvider& players, const ICutsceneManager& cutscenes)
		: FunctionPhase(config), _config(config), _players(players), _cutscenes(cutscenes) {}

private:
	Flow<> OnPrepare() override
	{
		// Subscribed in the preparation and without `WhileEntered`, because the phase itself is
		// over at once: `Play` is empty. The subscription has to hold before and after that, until
		// a cutscene starts or the phase is cleared.
		_start = _cutscenes.OnStart.Subscribe([this] { MovePlayer(); });
		co_return;
	}

	Flow<> Play() override { co_return; }
	void OnClear() override { _start.End(); }

	void MovePlayer()
	{
		// Ends even if there is no hero or target, so later cutscenes leave the hero where he is.
		_start.End();
		if (IUnit* player = _players.Player(); player && _config.TargetTransform)
			player->Body().Transform().Place(_config.TargetTransform->Position(), _config.TargetTransform->Rotation());
	}

	const SetPlayerPositionAndRotationAfterCutsceneStartPhaseConfig& _config;
	const IPlayerProvider& _players;
	const ICutsceneManager& _cutscenes;
	Subscription _start;
};

} // namespace

DESCRIBE_DERIVED(TimelineCutscenePhaseConfig, IPhaseConfig, CutsceneId, CompletePhaseLoop, TimeUntilMissionCompletion, Place)
DESCRIBE_DERIVED(PlayerPlayCinematicAnimationPhaseConfig, IPhaseConfig, Animation, IsCinematicStateOnExit)
DESCRIBE_DERIVED(SetPlayerPositionAndRotationAfterCutsceneStartPhaseConfig, IPhaseConfig, TargetTransform)

std::shared_ptr<IPhase> TimelineCutscenePhaseConfig::CreatePhase(Container& services) const
{
	return services.Create<TimelineCutscenePhase>(*this);
}

std::shared_ptr<IPhase> PlayerPlayCinematicAnimationPhaseConfig::CreatePhase(Container& services) const
{
	return services.Create<PlayerPlayCinematicAnimationPhase>(*this);
}

std::shared_ptr<IPhase> SetPlayerPositionAndRotationAfterCutsceneStartPhaseConfig::CreatePhase(Container& services) const
{
	return services.Create<SetPlayerPositionAndRotationAfterCutsceneStartPhase>(*this);
}

// Works on a copy, so the authored config keeps its own `Place` and can be added for several
// missions. A mission without an environment object leaves `Place` empty, and the cutscene then
// isn't moved.
void AddCutscene(const Owned<TimelineCutscenePhaseConfig>& authored, const IMissionInfo& mission, PhaseConfigs& phases)
{
	const auto cutscene = CopyOf(*authored);
	cutscene->Place = mission.MissionEnvironmentGameObject();
	AddPhase(phases, cutscene);
}

} // namespace rooftop
