/*
 * Gives the units of an enemy group the health that the config names for their kind. If some entry
 * overrides health, a flow starts at preparation and looks through the group once a frame until
 * OnClear stops it. The phase itself ends as soon as it plays, while the flow goes on.
 */
#include "game/missions/phases/SetEnemyHealthPhase.h"

#include "base/container/Container.h"
#include "engine/flow/Waits.h"
#include "game/enemies/IEnemyGroupService.h"
#include "game/missions/phases/FunctionPhase.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitState.h"
#include "game/units/IUnitStats.h"
#include "game/units/UnitPreset.h"

#include <algorithm>

namespace rooftop {

namespace {

class SetEnemyHealthPhase final : public FunctionPhase
{
public:
	SetEnemyHealthPhase(const SetEnemyHealthPhaseConfig& config, const IEnemyGroupService& groups)
		: FunctionPhase(config), _config(config), _groups(groups) {}

private:
	Flow<> OnPrepare() override
	{
		if (std::ranges::any_of(_config.DebugMissionUnitGroups, &DebugMissionUnitGroup::OverrideUnitHealth))
			_waiting.Start(ReceiveEnemies());
		co_return;
	}

	Flow<> Play() override { co_return; }

	void OnClear() override
	{
		_waiting.Stop();
		_received.clear();
	}

	Flow<> ReceiveEnemies()
	{
		while (true)
		{
			// Each unit is handled once, when it is first seen, so its health is not set anew in
			// later frames.
			for (const Ref<IUnit>& enemy : _groups.Get(_config.EnemyGroupId))
				if (std::ranges::find(_received, enemy) == _received.end())
				{
					_received.push_back(enemy);
					SetHealth(*enemy);
				}
			co_await EndOfFrame();
		}
	}

	void SetHealth(IUnit& enemy) const
	{
		// The first entry that overrides health and has the unit's preset id wins; without one the
		// unit is left as it is.
		for (const DebugMissionUnitGroup& group : _config.DebugMissionUnitGroups)
			if (group.OverrideUnitHealth && group.UnitId == enemy.Stats().Preset().Id.View())
				return enemy.State().InitHealthLimit(group.UnitHealth);
	}

	const SetEnemyHealthPhaseConfig& _config;
	const IEnemyGroupService& _groups;
	std::vector<Ref<IUnit>> _received;
	Flows _waiting{*this};
};

} // namespace

DESCRIBE_DERIVED(SetEnemyHealthPhaseConfig, IPhaseConfig, DebugMissionUnitGroups, EnemyGroupId)

std::shared_ptr<IPhase> SetEnemyHealthPhaseConfig::CreatePhase(Container& services) const
{
	return services.Create<SetEnemyHealthPhase>(*this);
}

} // namespace rooftop
