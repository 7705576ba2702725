#pragma once

#include "game/skills/search/TargetSelector.h"
#include "game/skills/search/UnitSearcher.h"
#include "game/units/UnitComponent.h"
#include "studio/routines/CoroutineContainer.h"

namespace rooftop {

class IConfigProviderService;
class IUnitCondition;

// Searches for a unit that is like this.
struct SelectTargetConditionsConfig
{
	Owned<IUnitCondition> UnitCondition; // without one it is never
	List<std::shared_ptr<const SearchUnitConfig>> SearchConfigs = Empty;

	DESCRIBED(SelectTargetConditionsConfig)
};

struct SelectTargetConfig
{
	float TickRate = 0.05f;                                // seconds between two looks
	List<SelectTargetConditionsConfig> Conditions = Empty; // the first that finds somebody counts

	DESCRIBED(SelectTargetConfig)
};

// Keeps choosing whom its unit has in view: the target of the skill that runs, or else whoever the searches find.
class SelectTargetComponent final : public UnitComponent
{
public:
	SelectTargetConfig Config;

	void Construct(ITargetSelector& targetSelector, const IConfigProviderService& configProviderService);

	void WhenEnabled() override;
	void WhenDisabled() override;

	DESCRIBED(SelectTargetComponent)

private:
	// The searches of one entry; its condition stays with the entry.
	using Searchers = std::vector<UnitSearcher>;

	Flow<> SelectionLoop();
	IUnit* FindTarget();
	IUnit* SearchTarget();

	ITargetSelector* _targetSelector = nullptr;
	const TargetsSearchConfig* _targetsConfig = nullptr;
	std::vector<Searchers> _searchers; // an element for each entry that there was when it was enabled
	SelectableUnit _selectableTarget;
	CoroutineContainer _checkLoop;
};

} // namespace rooftop
