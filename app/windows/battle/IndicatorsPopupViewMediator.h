/*
 * Keeps the window's marks in step with the game's signals, and lets IndicatorFilter choose among
 * the optional ones. Signals lead to ShowMission, ShowAlert or Remove, while the Filter flow
 * decides at intervals what is hidden. The lists for cheats are read from that same filter.
 */
#pragma once

#include "app/testing/IIndicatorCheatInfoProvider.h"
#include "app/windows/WindowMediator.h"
#include "app/windows/battle/IndicatorFilter.h"
#include "base/container/Hooks.h"
#include "ui/battle/marks/IndicatorsPopupViewModel.h"

namespace rooftop {

class ICameraManager;
class IGameFeaturesConfiguration;
class IPlayerProvider;
class ISpawnPointsProvider;
class ITutorialTargetObjectRegistry;
class IWebPositionProvider;
class SignalBus;
enum class IndicatorType;
struct ShowAlertSignal;

// Marks where missions begin, and what the hero's sense finds. Others say by signals what is to be marked, seen or not.
class IndicatorsPopupViewMediator final : public WindowMediator<IndicatorsPopupViewModel>, public ITick,
										  public IIndicatorCheatInfoProvider
{
public:
	IndicatorsPopupViewMediator(IWindowModelsFactory& windows, SignalBus& signals, const IndicatorSetConfig& settings,
		const IGameFeaturesConfiguration& features, const ISpawnPointsProvider& points, const IPlayerProvider& players,
		const ICameraManager& cameras, const IWebPositionProvider& webs,
		const ITutorialTargetObjectRegistry& tutorialObjects);

	void Tick() override;

	// At most two names, the family remembered first in front.
	std::vector<std::string> RepeatFilter() const override { return NamesOf(_filter.JustPlayed()); }
	// A name may occur more than once, as each near mark adds its family.
	std::vector<std::string> TempFilter() const override { return NamesOf(_filter.WereNear()); }

protected:
	void OnShow() override;
	void OnHide() override;

private:
	// A template because the filter keeps one list in a deque and the other in a vector.
	template<class Families>
	static std::vector<std::string> NamesOf(const Families& families)
	{
		std::vector<std::string> names;
		for (MissionFamily family : families)
			names.emplace_back(NameOf(family));
		return names;
	}

	void HearSignals();
	template<class Signal> void CompleteOn(MissionFamily family);
	void ShowMission(const std::string& id, const Ref<SceneObject>& target, IndicatorType type, MissionFamily family,
		MissionType missionType);
	void ShowAlert(const ShowAlertSignal& signal);
	std::shared_ptr<IndicatorViewModel> Make(const std::string& id, const Ref<SceneObject>& target, IndicatorType type) const;
	std::shared_ptr<IndicatorViewModel> Find(const std::string& id) const;
	void Add(const std::shared_ptr<IndicatorViewModel>& mark);
	void Remove(const std::string& id);

	void Complete(MissionFamily family);
	void ShowAllForAWhile();
	// The delay, in seconds, postpones the first choice; zero chooses at once.
	Flow<> Filter(float delay = 0);

	Ref<SceneObject> PlayersBody() const;
	void FollowPlayer();

	SignalBus& _signals;
	const IndicatorSetConfig& _settings;
	const IGameFeaturesConfiguration& _features;
	const ISpawnPointsProvider& _points;
	const IPlayerProvider& _players;
	const ICameraManager& _cameras;
	const IWebPositionProvider& _webs;
	const ITutorialTargetObjectRegistry& _tutorialObjects;
	// Refers to the collection in the inherited Window, so it sees each added or removed mark
	// without being told.
	IndicatorFilter _filter;
	Flows _filtering;
	std::vector<std::pair<std::string, Subscription>> _deaths; // of marked units, by their marks
	// Declared last and therefore destroyed first, before the filter and the deaths that the
	// handlers use.
	std::vector<Subscription> _listeners;
};

} // namespace rooftop
