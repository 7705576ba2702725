/*
 * Runs the types without a rig of their own on the shared Game rig and adapts the view to the
 * player's pace. `SetCamera` picks rig and config, `UseConfig` loads the slow and fast ends, and
 * `Update` moves the current values between them and passes them to the rig. `_currentOrbits` and
 * `_currentFOV` outlast a switch, so tuning goes on from the values in use. `Construct` must run
 * before `WhenCreated`, because the first switch already reads the configs.
 */
#include "game/camera/manager/SingleCameraManager.h"

#include "base/Errors.h"
#include "base/container/Container.h"
#include "base/text/Format.h"
#include "engine/cameras/Camera.h"
#include "engine/cameras/CameraBlender.h"
#include "engine/flow/Flows.h"
#include "engine/flow/Waits.h"
#include "engine/scene/SceneObject.h"
#include "game/camera/CharacterCameraConfigs.h"
#include "game/camera/IThirdPersonCamera.h"
#include "game/core/GameTime.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "metagame/config/settings/IGameSettingsConfiguration.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(SingleCameraManager, AbstractCameraManager, TransitionAccelerationSpeed, TransitionAccelerationCurve,
	MaxMovementSpeed, SetOrbitsSpeed, SetFOVSpeed, SetDampingSpeed)

namespace {

// Whether the type has a rig of its own. All others share the rig of play.
bool HasOwnRig(CameraType camera)
{
	// A type added to the enum falls under the default and shares the Game rig until it is listed
	// here.
	switch (camera)
	{
		case CameraType::Lobby:
		case CameraType::LevelComplete:
		case CameraType::Static:
		case CameraType::Camera2D:
		case CameraType::CutsceneCamera:
		case CameraType::CarChaseLock:
			return true;
		default:
			return false;
	}
}

} // namespace

void SingleCameraManager::Construct(const IPlayerProvider& player, const IGameSettingsConfiguration& settings,
	const CharacterCameraConfigs& configs)
{
	_player = &player;
	_settings = &settings;
	_configs = &configs.DefaultCameraConfigSet;
}

void SingleCameraManager::WhenCreated()
{
	AbstractCameraManager::WhenCreated();
	SetCamera(CameraType::Static);
	// Both start at the rig's own damping, so it does not change until `SetCameraDamping` sets a
	// new goal.
	_currentDamping = _targetDamping = GetCamera(CameraType::Game)->Damping();
}

IThirdPersonCamera* SingleCameraManager::GetCamera(CameraType camera) const
{
	return FindRig(HasOwnRig(camera) ? camera : CameraType::Game);
}

// Without these two cameras nothing could be seen.
void SingleCameraManager::Check() const
{
	for (CameraType needed : {CameraType::Game, CameraType::Static})
		if (std::ranges::find(CameraContainers, needed, &ThirdPersonCameraContainer::CameraType) == CameraContainers.end())
			throw FormatException(Format("There is no camera for {0}", NameOf(needed)));
}

// --- Switching

void SingleCameraManager::SetCamera(CameraType next)
{
	if (next == _currentCamera || !GetCamera(CameraType::Game)) // while the program closes, the cameras may go first
		return;
	IThirdPersonCamera& game = *GetCamera(CameraType::Game);
	const CameraType previous = _currentCamera;
	if (!HasOwnRig(next))
	{
		_currentCamera = next;
		UseConfig(next);
		game.SetIsActive(true);
		// `SetRecentering` reads this pointer without a check, so it has to be set before.
		_currentGameCamera = &game;
		game.Transform().SetLocalRotation(Quaternion::Identity);
		SetRecentering(next);
		// Battle to Game, for example, stays on the same rig, so there is nothing more to
		// activate. Coming from a cutscene goes on, since its rig must go off and the picture
		// needs its sky back.
		if (!HasOwnRig(previous))
			return;
	}
	else if (next == CameraType::Static || next == CameraType::CutsceneCamera)
	{
		// Types such as Lobby or LevelComplete skip this branch and leave the tuned camera and its
		// config as they were.
		_currentGameCamera = GetCamera(next);
		UseConfig(next);
	}
	if (_currentGameCamera && _currentOrbits)
		_currentGameCamera->SetFOV(_currentFOV);
	HandOnPosition(_currentCamera, next);
	Activate(next);
	game.Transform().SetLocalRotation(Quaternion::Identity);
	UpdatePhysicalCameraState(next);
}

void SingleCameraManager::UpdateCameraConfigs(const CameraConfigSet& configs)
{
	// Just the address is kept, so the set must stay alive while it is in use here.
	_configs = &configs;
	UseConfig(_currentCamera);
}

void SingleCameraManager::UseConfig(CameraType camera)
{
	const SingleCameraConfig* config = _configs->Find(camera);
	if (!config)
		return;
	_slow = config->OrbitsConfigSlow.Orbits();
	_fast = config->OrbitsConfigFast.Orbits();
	// The first config sets the current values at once; later ones change the goals, and `Update`
	// moves towards them.
	if (!_currentOrbits)
	{
		_currentOrbits = std::make_shared<CameraOrbits>(_slow);
		_currentFOV = config->FOV.x;
	}
	_config = config;
}

void SingleCameraManager::SetRecentering(CameraType camera)
{
	FreeLookCamera* freeLook = _currentGameCamera->FreeLookCamera();
	if (!freeLook)
		return;
	switch (camera)
	{
		case CameraType::Game: freeLook->RecenteringTime = _settings->GameCameraRecenteringTime(); break;
		case CameraType::Battle: freeLook->RecenteringTime = _settings->BattleCameraRecenteringTime(); break;
		default: freeLook->RecenteringTime = _settings->DefaultCameraRecenteringTime();
	}
}

// --- What is drawn

void SingleCameraManager::SetPhysicalCameraEnabled(bool isEnabled) { MainCamera()->SetEnabled(isEnabled); }

void SingleCameraManager::UpdatePhysicalCameraState(CameraType camera)
{
	rooftop::Camera* picture = MainCamera();
	if (!picture) // the program closes
		return;
	const bool isCutscene = camera == CameraType::CutsceneCamera;
	picture->Background = isCutscene ? CameraBackground::Color : CameraBackground::Skybox;
	picture->CullingMask = isCutscene ? LayerMask() : LayerMask::Everything;
}

void SingleCameraManager::CompleteCurrentBlend()
{
	// A switch made in this frame may not have begun its blend yet; in that case the next frame
	// completes it.
	if (OutputBlendController->IsBlending())
		OutputBlendController->CompleteBlend();
	else
		Flows().Start(CompleteNextBlend(OutputBlendController));
}

// Takes a reference of its own and checks it after the wait, since the blender may be gone by the
// next frame.
Flow<> SingleCameraManager::CompleteNextBlend(Ref<CameraBlender> blender)
{
	co_await NextFrame();
	if (blender)
		blender->CompleteBlend();
}

// --- Tuning

void SingleCameraManager::SetCameraDamping(CameraType camera, const Vector3& damping, bool setImmediately)
{
	if (camera != CameraType::Game)
		return;
	_targetDamping = damping;
	if (setImmediately)
		_currentDamping = damping;
}

void SingleCameraManager::TuneAnew()
{
	GetCamera(CameraType::Game)->Reset();
	UseConfig(CameraType::Game);
	_transition = 0;
	_currentDamping = _targetDamping;
	// No orbits means that no config was ever found, so `_config` must not be read below.
	if (!_currentOrbits)
		return;
	*_currentOrbits = _slow;
	_currentFOV = _config->FOV.x;
}

bool SingleCameraManager::IsTuned() const
{
	const bool isFixed = HasOwnRig(_currentCamera) && _currentCamera != CameraType::Static
		&& _currentCamera != CameraType::CutsceneCamera;
	// `_currentOrbits` also vouches for `_config`, as `UseConfig` sets both.
	return _targetUnit && _currentGameCamera && _currentOrbits && !isFixed;
}

float SingleCameraManager::PlayersPace() const
{
	const IUnit* player = _player->Player();
	if (!player)
		return 0;
	const IUnitBody& body = player->Body();
	const Vector3 velocity = body.IsGrounded() ? body.HorizontalVelocity() : body.Velocity(); // being pressed down is no pace
	// Counts just the movement along the view: with a maximum of 8, running at 6 straight ahead
	// gives 0.75, while running sideways or towards the camera gives 0.
	return std::max(0.0f, Dot(velocity, _currentGameCamera->Transform().Forward())) / MaxMovementSpeed;
}

void SingleCameraManager::Update()
{
	if (!IsTuned())
		return;
	const float seconds = FrameTime();
	const float pace = Clamp01(PlayersPace());
	const float haste = 1 + TransitionAccelerationCurve.Evaluate(std::abs(pace - _transition));
	_transition = MoveTowards(0, pace, haste * TransitionAccelerationSpeed * seconds);
	// With a range of 40 to 60, a pace of 0.5 aims at 50. A haste of 1, a speed of 10 and a frame
	// of 0.02 seconds then move the value by at most 0.2.
	_currentFOV = MoveTowards(_currentFOV, Lerp(_config->FOV.x, _config->FOV.y, pace), haste * SetFOVSpeed * seconds);
	_currentDamping = MoveTowards(_currentDamping, _targetDamping, haste * SetDampingSpeed * seconds);
	*_currentOrbits = MoveTowards(*_currentOrbits, Lerp(_slow, _fast, pace), haste * SetOrbitsSpeed * seconds);

	_currentGameCamera->SetFOV(_currentFOV);
	// Static, cutscene and climbing cameras get the field of view alone; damping and orbits are
	// for the other types on the shared rig.
	if (HasOwnRig(_currentCamera) || _currentCamera == CameraType::GameClimb)
		return;
	_currentGameCamera->SetDamping(_currentDamping);
	_currentGameCamera->SetConfig(_currentOrbits);
}

} // namespace rooftop
