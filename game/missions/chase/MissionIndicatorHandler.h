#pragma once

#include "base/Ref.h"
#include "base/events/Event.h"
#include "base/ids/CharacterId.h"
#include "base/records/List.h"
#include "game/units/UnitChanges.h"
#include "studio/time/SlowMotion.h"

#include <memory>
#include <string>
#include <vector>

namespace rooftop {

class ICameraManager;
class ICar;
class IPlayerProvider;
class ITutorialTargetObjectRegistry;
class IWebPositionProvider;
class IWindowProvider;
class UnitTransformFollower;
struct IndicatorViewModel;
struct IndicatorsPopupViewModel;

// Leads the player to the car that he chases. As soon as his web would reach it, time slows down, the camera holds on to
// the car, and the button that he needs lights up. One chase goes on at a time, and its phases share this.
class MissionIndicatorHandler
{
public:
	MissionIndicatorHandler(const IWebPositionProvider& webs, const IPlayerProvider& players,
		const ITutorialTargetObjectRegistry& objects, IWindowProvider& windows, const ICameraManager& cameras,
		const UnitTransformFollower& follower);
	~MissionIndicatorHandler();

	Event<> OnMissionIndicatorShow; // he begins to aim at the car, whose mark is hidden now

	// Real seconds, and how fast time goes while he aims.
	void SetTimeValues(float freezeDuration, float unfreezeDuration, float timeScale);

	// Things with this tag light up for these heroes, besides those of earlier phases of the chase.
	void Start(Ref<ICar> car, const std::string& tutorialTag, const List<CharacterId>& availableCharacters);
	void EnableIndicator(bool isEnabled); // switched off, it keeps the camera on the car
	void SetMissionIndicatorVisibility(bool isHide); // true hides the mark, since he aims; false shows it
	void Clear();
	void Reset(); // does the same, and forgets the tags, too

private:
	struct Highlight
	{
		std::string Tag;
		std::vector<CharacterId> Heroes; // who see it
	};

	void Update();
	bool FindIndicator();
	bool IsAimedAt() const;
	void FreezeTime(bool isFrozen);
	void SetActiveSkillHighlights(bool isActive) const;
	void LockCameraOnCar(bool isLocked);

	const IWebPositionProvider& _webs;
	const IPlayerProvider& _players;
	const ITutorialTargetObjectRegistry& _objects;
	IWindowProvider& _windows;
	const ICameraManager& _cameras;
	const UnitTransformFollower& _follower;

	std::shared_ptr<IndicatorsPopupViewModel> _popup;
	std::shared_ptr<IndicatorViewModel> _indicator; // of the car, once it is there
	Ref<ICar> _car;
	std::vector<Highlight> _highlights;
	Subscription _eachFrame;
	bool _isGuiding = false;
	bool _isEnabled = true;
	bool _isFrozen = false;
	SlowMotion _slowMotion;
	UnitChanges _changes;
	float _freezeDuration = 0;
	float _unfreezeDuration = 0;
	float _timeScale = 1;
};

} // namespace rooftop
