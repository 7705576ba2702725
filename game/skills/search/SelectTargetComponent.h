#pragma once

#include "game/skills/search/TargetSelector.h"
#include "game/skills/search/UnitSearcher.h"
#include "game/units/UnitComponent.h"
#include "studio/routines/CoroutineContainer.h"

namespace rooftop {

class IConfigProviderService;
class IUnitCondition;

// Searches that are made while the player's unit is like this.
struct SelectTargetConditionsConfig
{
	Owned<IUnitCondition> UnitCondition; // without a condition these searches are never made
	List<std::shared_ptr<const SearchUnitConfig>> SearchConfigs = Empty;

	DESCRIBED(SelectTargetConditionsConfig)
};

struct SelectTargetConfig
{
	float TickRate = 0.05f;                                // seconds from one search to the next
	List<SelectTargetConditionsConfig> Conditions = Empty; // the first entry that finds somebody counts

	DESCRIBED(SelectTargetConfig)
};

// Keeps choosing the enemy whom its unit has in view: the target of the running skill, or else whoever the searches find.
class SelectTargetComponent final : public UnitComponent
{
public:
	SelectTargetConfig Config;

	void Construct(ITargetSelector& targetSelector, const IConfigProviderService& configProviderService);

	// One scanner for each search of that entry in `Config.Conditions`. They are made when the component is enabled.
	std::vector<IVolumeScanner*> GetScanners(int condition) const;

	void WhenEnabled() override;
	void WhenDisabled() override;

	DESCRIBED(SelectTargetComponent)

private:
	// The searches of one entry of `Conditions`.
	using Searchers = std::vector<UnitSearcher>;

	Flow<> SelectionLoop();
	IUnit* FindTarget();
	IUnit* SearchTarget();

	ITargetSelector* _targetSelector = nullptr;
	const TargetsSearchConfig* _targetsConfig = nullptr;
	std::vector<Searchers> _searchers; // one element for each entry, made when this was enabled
	SelectableUnit _selectableTarget;
	CoroutineContainer _checkLoop;
};

} // namespace rooftop
