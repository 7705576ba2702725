#pragma once

#include "base/Ref.h"
#include "base/events/Subscription.h"

#include <functional>
#include <map>
#include <memory>
#include <string>
#include <vector>

namespace rooftop {

class Container;
class IMissionInfo;
class IUnit;
enum class MissionFamily;
struct Vector3;

// Tells in short lines what happens in the missions that the player plays.
class PlayReporter
{
public:
	PlayReporter(Container& services, std::function<void(const std::string& line)> tell);
	PlayReporter(const PlayReporter&) = delete;

	int EndedMissions() const { return _endedMissions; }

	// Who stands where: for whoever wants to know why nothing goes on.
	std::string Situation() const;

private:
	template<class Signal, class Handler> void Hear(Handler handler);
	void HearOfMissions();
	void HearOfGains();
	void BeginMission(const std::shared_ptr<const IMissionInfo>& mission);
	void BeginEventMission();
	std::string TitleOf(const IMissionInfo& mission) const;
	void LoseHealth(const IUnit& unit);
	void EndMission(MissionFamily family, bool isWon);
	std::map<std::string, int> EnemiesNear(const Vector3& place) const; // by their kind
	void TellWithTime(const std::string& what);

	Container& _services;
	std::function<void(const std::string& line)> _tell;
	std::vector<Ref<IUnit>> _enemies; // also those who still hide
	std::string _hero;
	std::string _toldHero;
	std::map<MissionFamily, std::string> _titles; // of those that were begun
	std::weak_ptr<const IMissionInfo> _eventMission;
	bool _isWon = false; // the campaign's mission, once it stops
	int _endedMissions = 0;
	std::vector<Subscription> _subscriptions;
};

} // namespace rooftop
