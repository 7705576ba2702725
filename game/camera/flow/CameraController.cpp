/*
 * Picks the camera for each step of the game: `Initialize` ties signals to the private methods,
 * and these drive the camera manager. A mission start first places the Static camera by hand and
 * completes its blend, then switches to Game, so the picture passes from the view of the mission
 * to the view of play. `_isRestartingLevel` is true from the restart signal to the next start and
 * makes activations in between complete their blends.
 */
#include "game/camera/flow/CameraController.h"

#include "base/events/SignalBus.h"
#include "base/ids/CharacterId.h"
#include "base/maths/Quaternion.h"
#include "engine/scene/SceneObject.h"
#include "game/camera/ICameraDisabledScreenSetConfig.h"
#include "game/camera/ICameraManager.h"
#include "game/camera/ICharacterCameraConfiguration.h"
#include "game/camera/IThirdPersonCamera.h"
#include "game/camera/UnitTransformFollower.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/ISpawnPoint.h"
#include "game/missions/ISpawnPointsProvider.h"
#include "game/missions/MissionProviders.h"
#include "game/missions/PlayerEntryPoint.h"
#include "game/movement/IUnitBody.h"
#include "game/signals/CampaignSignals.h"
#include "game/signals/GameFlowSignals.h"
#include "game/signals/MissionSignals.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/ISkillTarget.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/IUnitStats.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitPreset.h"
#include "game/units/UnitSignals.h"
#include "studio/maths/Vector2Utility.h"
#include "ui/battle/marks/IndicatorsPopupViewModel.h"
#include "ui/navigation/IPopupProvider.h"
#include "ui/navigation/IViewNavigationTrackingService.h"

namespace rooftop {

void CameraController::Initialize()
{
	// Fetched before the subscriptions are made, because `ChangeScreen` uses it without a null
	// check.
	_indicators = _popups.Get<IndicatorsPopupViewModel>(true);
	_subscriptions = {
		_game.Subscribe<LoginCompleteSignal>([this] { TurnCameraToMission(); }),
		_game.Subscribe<PrepareCameraSignal>([this] { PrepareCamera(); }),
		_game.Subscribe<CampaignStateChangedSignal>([this](const CampaignStateChangedSignal& signal) {
			if (signal.State == BattleLoopState::Started)
				StartMission();
		}),
		_game.Subscribe<MissionRestartSignal>([this] { _isRestartingLevel = true; }),
		_game.Subscribe<CampaignMissionCompleteStartSignal>([this] { AimAtWinner(); }),
		_game.Subscribe<SkillStartSignal>([this](const SkillStartSignal& signal) {
			if (signal.Skill)
				ShowTarget(*signal.Skill);
		}),
		_players.OnSpawnPlayer().Subscribe([this](IUnit& player) { TakeSettingsOf(player); }),
		_cameras.OnCameraActivate.Subscribe([this] {
			if (_isRestartingLevel)
				_cameras.CompleteCurrentBlend();
		}),
		_windows.CurrentViewChanged.Subscribe([this](const std::string& now, const std::string&) { ChangeScreen(now); }),
	};
}

// The camera stands behind the hero and looks to where the mission begins.
void CameraController::TurnCameraToMission()
{
	constexpr float DistanceToHero = 3; // metres
	const IUnit* player = _players.Player();
	_cameras.SetTarget(_follower.FollowTransform());
	_cameras.SetCamera(CameraType::Static);
	// Must follow `SetCamera`, since it is the glide of that switch which is to be cut.
	_cameras.CompleteCurrentBlend();
	IThirdPersonCamera* camera = _cameras.GetCamera(CameraType::Static);
	if (!player || !camera)
		return;
	const Vector3 hero = player->Body().Position();
	const std::shared_ptr<const IMissionInfo> mission = _missions.CurrentMissionInfo();
	// This stays the final position if the entry point forbids the turn; the rotation is then left
	// as it was.
	camera->Transform().SetPosition(hero);
	if (mission && mission->PlayerEntryPoint() && mission->PlayerEntryPoint()->DisableTurnPlayerToMission)
		return;
	// With the hero at the origin and a mission start at (0, 0, 10), `way` is (0, 0, 10) and the
	// camera goes to (0, 0, -3). Without a mission the hero's forward direction serves instead,
	// and the camera is raised by the body's height: 1.8 gives (0, 1.8, -3) for a hero facing
	// along z.
	const Vector3 way = mission ? _places.Get(mission->MissionStartPoint()).Position() - hero : player->Body().Forward();
	const float height = mission ? 0 : player->Body().Height();
	camera->Transform().SetPosition(hero - way.Normalized() * DistanceToHero + Vector3::Up * height);
	camera->Transform().SetRotation(Quaternion::Look(way)); // only cameras that go around somebody have a look direction
}

void CameraController::PrepareCamera()
{
	_cameras.SetTarget(_follower.FollowTransform());
	_cameras.SetCamera(CameraType::Game);
}

void CameraController::StartMission()
{
	// Cleared before the switches below, so that the change from Static to Game may glide again
	// after a restart.
	_isRestartingLevel = false;
	TurnCameraToMission();
	PrepareCamera();
	const IUnit* player = _players.Player();
	// A hero who starts on a wall would otherwise keep the Game camera that `PrepareCamera` has
	// just chosen.
	if (player && player->State().Attributes().Has(UnitAttribute::WallRunning))
		_cameras.SetCamera(CameraType::GameClimb);
}

void CameraController::AimAtWinner()
{
	if (IThirdPersonCamera* camera = _cameras.GetCamera(CameraType::LevelComplete))
	{
		// Sets the rig up, but does not switch to it.
		camera->SetFollowTarget(_follower.FollowTransform());
		camera->SetTargets({_follower.FollowTransform()});
	}
}

void CameraController::ShowTarget(const IActiveSkill& skill)
{
	constexpr float TurnDuration = 0.3f; // seconds
	const ISkillTarget* target = skill.SkillTarget();
	const Camera* eye = _cameras.MainCamera();
	IThirdPersonCamera* camera = _cameras.PlayerCamera();
	if (!target || !target->Target() || target->IsCameraRotationBlocked() || !eye || !camera)
		return;
	// The direction is taken from the horizontal part alone: a way of (3, 2, 4) becomes (3, 0, 4)
	// and, normalized, (0.6, 0, 0.8), so a target above or below does not tilt it.
	const Vector3 way = target->TargetPosition() - skill.Owner().Body().Position();
	camera->MoveTargetToFrame(
		*eye, target->TargetPosition(), Vector2Utility::SetYAxis(way, 0).Normalized(), TurnDuration);
}

void CameraController::TakeSettingsOf(const IUnit& player)
{
	// Runs at each spawn, so that the camera tuning and the follower's offset both belong to the
	// hero now in play.
	const CharacterId hero(player.Stats().Preset().Id.View());
	_cameras.UpdateCameraConfigs(_heroes.GetCameraConfigSet(hero));
	_follower.UpdateFollowerPositionOffset(_heroes.GetCameraPositionOffset(hero));
}

// Nothing is drawn behind windows that cover the world.
void CameraController::ChangeScreen(const std::string& screen)
{
	const bool isDisabled = _screens.IsCameraDisabledOnScreen(screen);
	// Moving between two screens of the same kind must not hide or show the indicators a second
	// time.
	if (isDisabled == _isCameraDisabled)
		return;
	_isCameraDisabled = isDisabled;
	if (isDisabled)
		_indicators->Hide.Execute();
	else
		_indicators->TryShow.Execute({});
	_cameras.SetPhysicalCameraEnabled(!isDisabled);
}

} // namespace rooftop
