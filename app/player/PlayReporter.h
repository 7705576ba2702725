#pragma once

#include "base/events/Subscription.h"

#include <functional>
#include <map>
#include <string>
#include <vector>

namespace rooftop {

class Container;
class IUnit;

// Tells in short lines what happens in the missions of the campaign.
class PlayReporter
{
public:
	PlayReporter(Container& services, std::function<void(const std::string& line)> tell);
	PlayReporter(const PlayReporter&) = delete;

	int EndedMissions() const { return _endedMissions; }

private:
	void MeetEnemy(const IUnit& enemy);
	void MeetHero(const IUnit& hero);
	void BeginMission();
	void LoseHealth(const IUnit& unit);
	void EndMission();
	void ForgetEnemies();
	void TellWithTime(const std::string& what);

	Container& _services;
	std::function<void(const std::string& line)> _tell;
	std::map<std::string, int> _enemies; // of this mission, by their kind
	int _left = 0;                       // of them
	std::string _hero;
	int _cash = 0;
	double _start = 0;
	bool _isWon = false;
	int _endedMissions = 0;
	std::vector<Subscription> _subscriptions;
};

} // namespace rooftop
