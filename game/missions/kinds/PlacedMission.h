#pragma once

#include "base/Ref.h"
#include "base/events/Event.h"
#include "base/maths/Vector3.h"
#include "engine/flow/Flow.h"
#include "game/missions/IMissionLoop.h"
#include "game/missions/MissionState.h"

#include <memory>

namespace rooftop {

class IMissionInfo;
class PlacedMissions;

// A mission of any family, from the moment in which it stands in the city until nothing is left of it:
//
//     const std::shared_ptr<PlacedMission> mission = _mission = _missions.Place(plan, entry.MissionPrefabs.Items());
//     mission->Mark();
//     const bool isThere = co_await mission->Prepare();
//     if (!isThere)
//         co_return;                                   // somebody has ended it meanwhile
//     mission->Play([this] { Complete(); });
//     ...
//     co_await mission->Remove();
class PlacedMission : public std::enable_shared_from_this<PlacedMission>
{
public:
	// Families place theirs by `PlacedMissions`.
	PlacedMission(PlacedMissions& all, std::shared_ptr<const IMissionInfo> info);

	const std::shared_ptr<const IMissionInfo>& Info() const { return _info; }
	const Vector3& Position() const { return _position; }

	// What is played there; none before its preparation begins, or after it was cleared.
	Ref<IMissionLoop> Loop() const { return _loop.get(); }
	MissionState State() const { return _loop ? _loop->State() : MissionState::Initialization; }
	bool IsPlaying() const { return State() == MissionState::InProgress; }

	// Marks the mission on the screen and by a beacon. `Unmark` also removes the beacons of all missions with the same mark.
	void Mark();
	void Unmark();

	// Says whether it is still there and may be played: false if it was cleared or prepared anew meanwhile.
	Flow<bool> Prepare();

	// The handler is called when the mission ends, which may be before this call returns.
	template<class Handler>
	void Play(Handler whenItEnded)
	{
		_end = _loop->OnComplete.Subscribe(std::move(whenItEnded));
		_loop->Play();
	}

	void IgnoreEnd() { _end.End(); } // nobody is told of it any more
	Flow<> Clear();                  // ends the mission in any state; its place stays, and it may be prepared anew
	void DestroyPlace();
	Flow<> Remove(); // unmarks and clears the mission, and destroys its place

private:
	PlacedMissions& _all;
	std::shared_ptr<const IMissionInfo> _info;
	Vector3 _position;
	std::shared_ptr<IMissionLoop> _loop;
	Subscription _end;
	int _attempt = 0;
	bool _isMarked = false;
};

} // namespace rooftop
