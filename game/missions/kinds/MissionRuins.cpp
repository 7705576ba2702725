/*
 * Removes finished missions once the player is far enough away, by one flow that looks at one ruin
 * at a time.
 */
#include "game/missions/kinds/MissionRuins.h"

#include "engine/flow/Waits.h"
#include "game/missions/kinds/PlacedMission.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"

namespace rooftop {

void MissionRuins::Add(std::shared_ptr<PlacedMission> mission, float distance)
{
	_ruins.push_back({std::move(mission), distance});
	// The flow ends when the list is empty, so it is started again here, but never twice.
	if (!_removal.IsPending())
		_removal = _flows.Start(RemoveWhatIsFarAway());
}

void MissionRuins::ClearTheWay(const Vector3& place, float distance)
{
	std::erase_if(_ruins, [&](const Ruin& ruin) {
		const bool isInTheWay = Distance(ruin.Mission->Position(), place) <= distance;
		if (isInTheWay)
			_flows.Start(ruin.Mission->Remove());
		return isInTheWay;
	});
}

Flow<> MissionRuins::RemoveAll()
{
	// The list is emptied before the first wait, so that nobody else removes the same ruins
	// meanwhile.
	const std::vector<Ruin> ruins = std::exchange(_ruins, {});
	for (const Ruin& ruin : ruins)
		co_await ruin.Mission->Remove();
}

Flow<> MissionRuins::RemoveWhatIsFarAway()
{
	while (!_ruins.empty())
	{
		// Taken out before the wait for the same reason. A ruin that has to stay goes to the back,
		// so the others get their turn; without a player all stay.
		Ruin ruin = std::move(_ruins.front());
		_ruins.erase(_ruins.begin());
		const IUnit* player = _players.Player();
		if (player && Distance(ruin.Mission->Position(), player->Body().Position()) >= ruin.Distance)
			co_await ruin.Mission->Remove();
		else
			_ruins.push_back(std::move(ruin));
		co_await Delay(2);
	}
}

} // namespace rooftop
