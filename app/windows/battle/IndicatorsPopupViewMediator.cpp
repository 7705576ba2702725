/*
 * Turns signals about missions and alerts into marks in the window's view model, and runs a loop
 * that thins out the optional ones. The signals are heard from construction on, so marks come and
 * go even while the window is hidden, whereas the loop is started by OnShow and stopped by OnHide.
 * ShowMission and ShowAlert both build a mark with Make and hand it to Add, and Remove takes
 * either kind away by its id. Completed missions and the hero's sense reach the same filter, which
 * works on the collection that Add and Remove change.
 */
#include "app/windows/battle/IndicatorsPopupViewMediator.h"

#include "base/events/SignalBus.h"
#include "engine/cameras/Camera.h"
#include "engine/canvas/Rectangle.h"
#include "engine/flow/Waits.h"
#include "engine/scene/SceneObject.h"
#include "game/camera/ICameraManager.h"
#include "game/combat/IDeathHandler.h"
#include "game/missions/ISpawnPoint.h"
#include "game/missions/ISpawnPointsProvider.h"
#include "game/missions/IndicatorSetConfig.h"
#include "game/movement/IUnitBody.h"
#include "game/signals/ArenaMissionSignals.h"
#include "game/signals/EncounterSignals.h"
#include "game/signals/EventMissionSignals.h"
#include "game/signals/HeroSenseSignals.h"
#include "game/signals/IndicatorSignals.h"
#include "game/signals/MissionSignals.h"
#include "game/skills/IWebPositionProvider.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/features/IGameFeaturesConfiguration.h"
#include "metagame/rules/skins/SkinSignals.h"
#include "ui/tutorials/ITutorialTargetObjectRegistry.h"

#include <algorithm>

namespace rooftop {

namespace {

constexpr std::string_view ZipButtonPointName = "WebStrikeButton_LineTutorialPont";

} // namespace

IndicatorsPopupViewMediator::IndicatorsPopupViewMediator(IWindowModelsFactory& windows, SignalBus& signals,
	const IndicatorSetConfig& settings, const IGameFeaturesConfiguration& features, const ISpawnPointsProvider& points,
	const IPlayerProvider& players, const ICameraManager& cameras, const IWebPositionProvider& webs,
	const ITutorialTargetObjectRegistry& tutorialObjects)
	: WindowMediator(windows), _signals(signals), _settings(settings), _features(features), _points(points),
	  _players(players), _cameras(cameras), _webs(webs), _tutorialObjects(tutorialObjects),
	  _filter(Window.Indicators, settings)
{
	HearSignals();
}

// Only the type of the signal counts here: its content is ignored, and the family is fixed when
// subscribing.
template<class Signal>
void IndicatorsPopupViewMediator::CompleteOn(MissionFamily family)
{
	_listeners.push_back(_signals.Subscribe<Signal>([this, family] { Complete(family); }));
}

void IndicatorsPopupViewMediator::HearSignals()
{
	auto keep = [this](Subscription subscription) { _listeners.push_back(std::move(subscription)); };
	keep(_signals.Subscribe<ShowMissionIndicatorSignal>([this](const ShowMissionIndicatorSignal& signal) {
		ShowMission(std::string(signal.Point.View()), _points.Get(signal.Point).Transform(), signal.IndicatorType,
			signal.MissionFamily, signal.MissionType);
	}));
	keep(_signals.Subscribe<ShowCarChaseMissionIndicatorSignal>([this](const ShowCarChaseMissionIndicatorSignal& signal) {
		Window.CarIndicator.Set(signal.CarIndicatorTransform);
		ShowMission(signal.CarId, signal.CarTransform, signal.IndicatorType, signal.Family, MissionType::ChaseCar);
	}));
	keep(_signals.Subscribe<HideMissionIndicatorSignal>(
		[this](const HideMissionIndicatorSignal& signal) { Remove(signal.IndicatorId); }));
	keep(_signals.Subscribe<ShowAlertSignal>([this](const ShowAlertSignal& signal) { ShowAlert(signal); }));
	keep(_signals.Subscribe<HideAlertSignal>([this](const HideAlertSignal& signal) { Remove(signal.Name); }));
	keep(_signals.Subscribe<HeroSenseActivatedSignal>([this] { ShowAllForAWhile(); }));
	// Each mark holds the player's transform it was given when made, so it must be given the
	// current one after a change of skin or a spawn.
	keep(_signals.Subscribe<CharacterSkinSelectedSignal>([this] { FollowPlayer(); }));
	keep(_players.OnSpawnPlayer().Subscribe([this] { FollowPlayer(); }));
	CompleteOn<EncounterCompletedSignal>(MissionFamily::Encounter);
	CompleteOn<PortalMissionCompletedSignal>(MissionFamily::Portal);
	CompleteOn<CampCompletedSignal>(MissionFamily::DazuCamp);
	CompleteOn<ArenaMissionCompletedSignal>(MissionFamily::Arena);
	CompleteOn<EventMissionLevelCompletedSignal>(MissionFamily::Event);
}

void IndicatorsPopupViewMediator::OnShow()
{
	Window.MainCamera.Set(_cameras.MainCamera());
	// The button is looked for at each show until one is found. If several points have a
	// rectangle, the last of them stays.
	if (!Window.ZipButton.Value())
		for (const Ref<SceneObject>& point : _tutorialObjects.FindGameObjects(ZipButtonPointName))
			if (Rectangle* button = point ? point->Find<Rectangle>() : nullptr)
				Window.ZipButton.Set(button);
	_filtering.Start(Filter());
}

void IndicatorsPopupViewMediator::OnHide() { _filtering.Stop(); }

// Marks where the hero's web would go, unless that is an enemy.
void IndicatorsPopupViewMediator::Tick()
{
	if (!IsShown())
		return;
	const bool isShown = _webs.HasZipPoint() && !_webs.IsEnemyZipPoint();
	// The position goes first, so that the web mark doesn't become visible at its previous place.
	// While hidden it keeps the old position.
	if (isShown)
		Window.WebIndicatorPosition.SetAndTell(_webs.CurrentZipPoint().Point);
	Window.IsWebIndicatorVisible.Set(isShown);
}

// --- Marks

// A mark that is there already moves to the new place.
void IndicatorsPopupViewMediator::ShowMission(const std::string& id, const Ref<SceneObject>& target, IndicatorType type,
	MissionFamily family, MissionType missionType)
{
	// Only the target changes: the look, family and mission type stay as they were when the mark
	// was made.
	if (const auto shown = Find(id))
		return shown->Target.Set(target);
	const auto mark = Make(id, target, type);
	// Family and type must be set before Add, where the filter reads them to tell whether the mark
	// is optional.
	mark->MissionFamily = family;
	mark->MissionType = missionType;
	mark->ShowDistance.Set(true);
	Add(mark);
}

void IndicatorsPopupViewMediator::ShowAlert(const ShowAlertSignal& signal)
{
	// Unlike a mission's mark, an alert that is already there isn't moved. Returning here also
	// keeps a repeated signal from adding a second death subscription under the same name.
	if (Find(signal.Name))
		return;
	const auto mark = Make(signal.Name, signal.Target, signal.IndicatorType);
	// An alert shows either its timer or its distance, not both.
	mark->ShowDistance.Set(!signal.IsTimerVisible);
	mark->ShowTimer.Set(signal.IsTimerVisible);
	mark->Timer = signal.TimerSeconds;
	// The unit is optional; an alert without one stays until it is removed by its name. The lambda
	// owns a copy of the name, because it runs after the signal's handling is over.
	if (signal.Unit)
		_deaths.emplace_back(signal.Name,
			signal.Unit->DeathHandler().OnDead().Subscribe([this, name = signal.Name] { Remove(name); }));
	Add(mark);
}

// Sets what follows from the type's config and the current player. Family, mission type, distance
// and timer are left to the callers, which must set them before Add.
std::shared_ptr<IndicatorViewModel> IndicatorsPopupViewMediator::Make(
	const std::string& id, const Ref<SceneObject>& target, IndicatorType type) const
{
	const IndicatorConfig& look = _settings.Get(type);
	auto mark = std::make_shared<IndicatorViewModel>();
	mark->Id.Set(id);
	mark->Target.Set(target);
	// Empty while there is no player; FollowPlayer sets it later.
	mark->PlayerTransform.Set(PlayersBody());
	mark->Icon.Set(look.Icon);
	mark->HighlightIcon.Set(look.HighlightIcon);
	mark->IconColor.Set(look.IconColor);
	mark->ShowArrow.Set(look.ShowArrow);
	mark->Offset.Set(look.Offset);
	mark->RootOffset.Set(look.RootOffset);
	mark->HighlightAnimation.Set(look.HighlighAnimation);
	mark->PlayHighlightAnimation.Set(look.PlayHighlightAnimation);
	mark->PlayIconAnimation.Set(look.PlayIconAnimation);
	mark->PlayAppearAnimation.Set(look.PlayAppearAnimation);
	mark->HighlightColor.Set(look.HighlightColor);
	mark->ArrowColor.Set(look.ArrowColor);
	mark->DistancePosition.Set(look.DistancePosition);
	mark->ShowIconOffscreen = look.ShowIconOffScreen;
	mark->ShowDistanceOffScreen = look.ShowDistanceOffScreen;
	mark->MinIndicatorShowDistance = look.MinIndicatorShowDistance;
	mark->MinDistanceShowDistance = look.MinDistanceShowDistance;
	mark->IndicatorType = look.Type;
	return mark;
}

std::shared_ptr<IndicatorViewModel> IndicatorsPopupViewMediator::Find(const std::string& id) const
{
	const auto found = std::ranges::find_if(Window.Indicators,
		[&](const std::shared_ptr<IndicatorViewModel>& mark) { return mark->Id.Value() == id; });
	return found == Window.Indicators.end() ? nullptr : *found;
}

void IndicatorsPopupViewMediator::Add(const std::shared_ptr<IndicatorViewModel>& mark)
{
	// Decided before the view is told of the mark, so that an optional one doesn't appear for a
	// moment beside the one already shown. With the feature off, no mark starts filtered.
	mark->IsFiltered.Set(_features.Get().IsIndicatorsUpdateEnabled && _filter.HasToWait(*mark));
	Window.AddIndicator.Execute(mark);
	Window.Indicators.Add(mark);
}

void IndicatorsPopupViewMediator::Remove(const std::string& id)
{
	const std::string name = id; // a copy, since `id` may be a part of what goes
	std::erase_if(_deaths, [&](const auto& death) { return death.first == name; });
	// The view is told even if no mark has this id; only the collection's change depends on Find.
	Window.RemoveIndicator.Execute(name);
	if (const auto mark = Find(name))
		Window.Indicators.Remove(mark);
}

Ref<SceneObject> IndicatorsPopupViewMediator::PlayersBody() const
{
	const IUnit* player = _players.Player();
	return player ? Ref<SceneObject>(player->Body().Transform()) : Ref<SceneObject>();
}

void IndicatorsPopupViewMediator::FollowPlayer()
{
	for (const std::shared_ptr<IndicatorViewModel>& mark : Window.Indicators)
		mark->PlayerTransform.Set(PlayersBody());
}

// --- Which of the optional ones are shown

void IndicatorsPopupViewMediator::Complete(MissionFamily family)
{
	const IUnit* player = _players.Player();
	// Distances need a player to measure from, so without one the mission isn't remembered either.
	// Whether the window is shown makes no difference.
	if (player && _features.Get().IsIndicatorsUpdateEnabled)
		_filter.Complete(family, player->Body().Position());
}

void IndicatorsPopupViewMediator::ShowAllForAWhile()
{
	// Without the check for being shown, the loop would be started behind a hidden window.
	if (!IsShown() || !_features.Get().IsIndicatorsUpdateEnabled)
		return;
	_filter.ShowAll();
	// The running loop must end first, or its next round would hide the marks again. A repeated
	// activation starts the wait anew: with a highlight of 5 seconds, a second one after 3 keeps
	// the loop waiting until second 8.
	_filtering.Stop();
	_filtering.Start(Filter(_settings.IndicatorsHeroSenseHighlightDurationInSeconds));
}

Flow<> IndicatorsPopupViewMediator::Filter(float delay)
{
	// Read once per start: a flow that ends here isn't resumed when the feature is turned on, but
	// only by a new start.
	if (!_features.Get().IsIndicatorsUpdateEnabled)
		co_return;
	if (delay > 0)
		co_await Seconds(delay);
	// The first round comes without the interval, which is awaited between rounds. The player is
	// fetched anew in each, since the pointer may not outlast the wait; without a player the marks
	// stay as they are.
	for (;; co_await Seconds(_settings.IndicatorsVisibilityCalculationIntervalInSeconds))
		if (const IUnit* player = _players.Player())
			_filter.ShowOne(player->Body().Position());
}

} // namespace rooftop
