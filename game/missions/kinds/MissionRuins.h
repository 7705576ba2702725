#pragma once

#include "engine/flow/Flows.h"

#include <memory>
#include <vector>

namespace rooftop {

class IPlayerProvider;
class PlacedMission;
struct Vector3;

// Missions of one family that are over and still stand in the city. They go as soon as nobody is near, one after another, so
// that never much happens at once.
class MissionRuins
{
public:
	explicit MissionRuins(const IPlayerProvider& players) : _players(players) {}

	void Add(std::shared_ptr<PlacedMission> mission, float distance); // `distance`: from where nobody sees it vanish

	void ClearTheWay(const Vector3& place, float distance); // removes what stands where something else comes
	Flow<> RemoveAll();

private:
	struct Ruin
	{
		std::shared_ptr<PlacedMission> Mission;
		float Distance;
	};

	Flow<> RemoveWhatIsFarAway();

	const IPlayerProvider& _players;
	std::vector<Ruin> _ruins; // the oldest first
	Task<> _removal;
	Flows _flows;
};

} // namespace rooftop
