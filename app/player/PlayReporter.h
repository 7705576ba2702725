#pragma once

#include "app/player/CashReport.h"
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

// Tells in short lines what happens in the missions that the player plays, in the words of the game's English texts. Each
// mission that begins is won, lost or left.
class PlayReporter
{
public:
	PlayReporter(Container& services, std::function<void(const std::string& line)> tell);
	PlayReporter(const PlayReporter&) = delete;

	int EndedMissions() const { return _endedMissions; }

	// The player puts the phone away, whatever he is doing.
	void EndDay();

	// Who stands where: for whoever wants to know why nothing goes on.
	std::string Situation() const;

private:
	struct Played
	{
		MissionFamily Family;
		std::string Name;
	};
	struct Fight
	{
		std::map<std::string, int> Beaten; // by what they are called
		int HitsDealt = 0;
		int HitsTaken = 0;
	};

	template<class Signal, class Handler> void Hear(Handler handler);
	void HearOfMissions();
	void HearOfGains();
	void BeginMission(const std::shared_ptr<const IMissionInfo>& mission);
	void BeginEventMission();
	std::string NameOf(MissionFamily family) const;
	std::string TitleOf(const IMissionInfo& mission) const;
	std::string Hero() const;
	void CountBeaten(const IUnit& unit);
	std::string TakeName(MissionFamily family);
	void EndMission(MissionFamily family, const std::string& how);
	std::string LostOrLeft(const char* why) const;
	void FailMission(MissionFamily family, const char* why);
	void LeaveMission(MissionFamily family, const char* why);
	void LeaveMissions(const char* why);
	void EndStory(int level);
	std::string TakeFight();
	void TellOfHero();
	void TellWithTime(const std::string& what);
	void TellAt(double seconds, const std::string& what);

	Container& _services;
	std::function<void(const std::string& line)> _tell;
	CashReport _cash;
	std::vector<Ref<IUnit>> _enemies; // also those who still hide
	Fight _fight;                     // since a mission began or ended
	std::string _hero;
	std::string _toldHero;
	double _heroSince = 0;
	bool _isDown = false; // the hero, and nobody has taken over
	std::vector<Played> _missions; // one of each family, in the order in which they began
	bool _isWon = false; // the campaign's mission, once it stops
	int _endedMissions = 0;
	std::vector<Subscription> _subscriptions;
};

} // namespace rooftop
