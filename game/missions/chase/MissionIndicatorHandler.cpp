/*
 * Compares, once a frame between Start and Clear, the point that the player's web would reach with
 * the handle of the chased car, and switches the help for aiming on or off by the result. Update
 * first finds the car's mark in the indicators popup, then passes the result to the highlights,
 * the mark, time and the camera. What is changed on the player gathers in _changes and is taken
 * back as a whole. SetTimeValues has to be called before he aims, or time keeps its normal pace.
 */
#include "game/missions/chase/MissionIndicatorHandler.h"

#include "engine/cameras/VirtualCamera.h"
#include "engine/scene/SceneObject.h"
#include "game/camera/ICameraManager.h"
#include "game/camera/IThirdPersonCamera.h"
#include "game/camera/UnitTransformFollower.h"
#include "game/city/ICar.h"
#include "game/skills/IWebHandle.h"
#include "game/skills/IWebPositionProvider.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitStats.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitPreset.h"
#include "studio/routines/WatchEachFrame.h"
#include "ui/battle/marks/IndicatorsPopupViewModel.h"
#include "ui/battle/marks/TutorialPopupViewModel.h"
#include "ui/navigation/IWindowProvider.h"
#include "ui/tutorials/ITutorialTargetObjectRegistry.h"

#include <algorithm>

namespace rooftop {

MissionIndicatorHandler::MissionIndicatorHandler(const IWebPositionProvider& webs, const IPlayerProvider& players,
	const ITutorialTargetObjectRegistry& objects, IWindowProvider& windows, const ICameraManager& cameras,
	const UnitTransformFollower& follower)
	: _webs(webs), _players(players), _objects(objects), _windows(windows), _cameras(cameras), _follower(follower)
{
}

MissionIndicatorHandler::~MissionIndicatorHandler() = default;

void MissionIndicatorHandler::SetTimeValues(float freezeDuration, float unfreezeDuration, float timeScale)
{
	_freezeDuration = freezeDuration;
	_unfreezeDuration = unfreezeDuration;
	_timeScale = timeScale;
}

void MissionIndicatorHandler::Start(
	Ref<ICar> car, const std::string& tutorialTag, const List<CharacterId>& availableCharacters)
{
	_popup = _windows.GetPopup<IndicatorsPopupViewModel>(true);
	_car = car;
	// A tag is kept once, with the heroes it came with first. Starting again with the same tag and
	// other heroes does not change who sees it.
	if (std::ranges::find(_highlights, tutorialTag, &Highlight::Tag) == _highlights.end())
		_highlights.push_back({tutorialTag, {availableCharacters.begin(), availableCharacters.end()}});
	// The mark may belong to an earlier car, so it is looked up again by the id of this one.
	_indicator = nullptr;
	_isGuiding = _isEnabled = true;
	_eachFrame = EachFrame().Subscribe([this] { Update(); });
	Update();
}

void MissionIndicatorHandler::Update()
{
	if (!_isEnabled || !FindIndicator())
		return;
	const bool isAimedAt = IsAimedAt();
	SetActiveSkillHighlights(isAimedAt);
	// This must stay above the line that hides the mark. While IsHide is still false he has just
	// begun to aim, so thirty frames of steady aiming tell the event once.
	if (isAimedAt && !_indicator->IsHide.Value())
		OnMissionIndicatorShow.Tell();
	SetMissionIndicatorVisibility(isAimedAt);
	_popup->IsWebIndicatorHasMissionStyle.Set(isAimedAt);
}

bool MissionIndicatorHandler::FindIndicator()
{
	// Once found, the mark stays usable after the car is gone. Update then goes on, finds that he
	// no longer aims, and ends the slow motion and the camera lock.
	if (_indicator || !_car)
		return _indicator != nullptr;
	const auto& all = _popup->Indicators;
	const auto found = std::ranges::find_if(all, [this](const auto& mark) { return mark->Id.Value() == _car->Id(); });
	if (found != all.end())
		_indicator = *found;
	return false; // it can be used from the next frame on
}

bool MissionIndicatorHandler::IsAimedAt() const
{
	if (!_car || !_car->Handle() || !_webs.HasZipPoint() || _webs.IsEnemyZipPoint())
		return false;
	const Ref<IWebHandle>& handle = _webs.CurrentZipPoint().Handle;
	// Both sides are compared by address, so it has to be the very handle of this car and not
	// another one at the same place.
	return handle && &handle->Transform() == &_car->Handle()->Transform();
}

void MissionIndicatorHandler::SetMissionIndicatorVisibility(bool isHide)
{
	// This also gives back the movement input that LockCameraOnCar takes away, as both use
	// _changes.
	if (!isHide)
		_changes.TakeBack();
	else if (IUnit* player = _players.Player())
		_changes.Apply(*player, UnitAttribute::MissionCarTargetLocked);
	FreezeTime(isHide);
	LockCameraOnCar(isHide);
	if (_indicator)
		_indicator->IsHide.Set(isHide);
}

// Changes time only when he begins or stops to aim at the car.
void MissionIndicatorHandler::FreezeTime(bool isFrozen)
{
	if (std::exchange(_isFrozen, isFrozen) == isFrozen)
		return;
	const auto tutorial = _windows.GetPopup<TutorialPopupViewModel>(true);
	if (isFrozen)
	{
		tutorial->MakeInvisible.Execute();
		_slowMotion.Set(_timeScale, _freezeDuration);
	}
	else
	{
		tutorial->MakeVisible.Execute();
		_slowMotion.TakeBack(_unfreezeDuration);
	}
}

void MissionIndicatorHandler::SetActiveSkillHighlights(bool isActive) const
{
	const IUnit* player = _players.Player();
	const auto isPlayer = [player](CharacterId hero) { return hero.View() == player->Stats().Preset().Id.View(); };
	for (const auto& [tag, heroes] : _highlights)
	{
		// The check for a player comes before any_of, because isPlayer reads from him without a
		// check. A tag with an empty list of heroes never lights up.
		const bool isShown = isActive && player && std::ranges::any_of(heroes, isPlayer);
		for (const Ref<SceneObject>& highlight : _objects.FindGameObjects(tag))
			if (highlight)
				highlight->SetActive(isShown);
	}
}

void MissionIndicatorHandler::LockCameraOnCar(bool isLocked)
{
	constexpr int AboveAll = 1000;
	// Locking needs a handle to look at, but unlocking must work without a car, or the camera
	// would stay locked when the car vanishes.
	if (isLocked && (!_car || !_car->Handle()))
		return;
	if (const IThirdPersonCamera* rig = _cameras.GetCamera(CameraType::CarChaseLock))
	{
		VirtualCamera& camera = *rig->VirtualCamera();
		camera.Priority = isLocked ? AboveAll : 0;
		if (isLocked)
		{
			camera.Follow = _follower.FollowTransform();
			camera.LookAt = _car->Handle()->Transform();
		}
		camera.Object().SetActive(isLocked);
	}
	if (IUnit* player = _players.Player(); player && isLocked)
		_changes.DisableMovementInput(*player);
}

void MissionIndicatorHandler::EnableIndicator(bool isEnabled)
{
	// Switched off, Update returns early, so the camera lock set below stays until Clear.
	// Switching it on sets just the flag, and the next Update does the rest.
	_isEnabled = isEnabled;
	if (isEnabled || !_isGuiding)
		return;
	FreezeTime(false);
	LockCameraOnCar(true);
	SetActiveSkillHighlights(false);
}

void MissionIndicatorHandler::Clear()
{
	// No Update may run from here on, or it could switch the help on again.
	_eachFrame.End();
	// A second call ends here. The flag also guards _popup, which is null until the first Start.
	if (!std::exchange(_isGuiding, false))
		return;
	SetActiveSkillHighlights(false);
	SetMissionIndicatorVisibility(false);
	// The call above has just shown the mark again, so it is hidden after it and not before.
	if (_indicator)
		_indicator->IsHide.Set(true);
	_popup->IsWebIndicatorHasMissionStyle.Set(false);
	_slowMotion.TakeBack();
	_indicator = nullptr;
}

void MissionIndicatorHandler::Reset()
{
	// Clear alone keeps the tags for the next Start, so that the highlights of several phases add
	// up within one chase. Forgetting them lets the next chase begin with its own.
	Clear();
	_highlights.clear();
}

} // namespace rooftop
