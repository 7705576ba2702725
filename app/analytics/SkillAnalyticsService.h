#pragma once

#include "base/container/Hooks.h"
#include "base/events/Subscription.h"
#include "base/ids/CharacterId.h"
#include "base/ids/SkillId.h"
#include "base/records/Map.h"

#include <map>
#include <optional>
#include <vector>

namespace rooftop {

class EventData;
class IActiveSkill;
class ICharacterProvider;
class IConfigProviderService;
class IMovementState;
class IPlayerProvider;
class ISkillProvider;
class IUnitsDatabase;
class SignalBus;
enum class CustomAnalyticsSkillEventType;
struct SkillAnalyticsSetConfig;
struct UnitsSkillsDictionary;

// Counts how often the player used each skill in a mission, and each way of moving that the studio wants to know of. What is
// counted stands in `SkillAnalytics.json`, with the numbers by which the studio's figures know it.
class SkillAnalyticsService final : public IInitialize
{
public:
	SkillAnalyticsService(SignalBus& signals, const IConfigProviderService& configs, const IPlayerProvider& players,
		const ICharacterProvider& heroes, const ISkillProvider& skills, const IUnitsDatabase& units);

	void Initialize() override;

	// The uses in this mission by hero and number. What a hero has and didn't use counts 0.
	EventData GenerateAnalyticsDictionary();

	// Whether the log tells of each use what it counts as.
	bool IsLogEnabled() const { return _isLogEnabled; }
	void SetLogEnabled(bool isEnabled) { _isLogEnabled = isEnabled; }

private:
	using Uses = std::map<int, int>; // by the studio's number

	void CountSkill(const IActiveSkill& skill);
	void CountMovement(const IMovementState& state);
	void CountEvent(CustomAnalyticsSkillEventType event);
	void AddUnused(const CharacterId& hero, Uses& uses) const;
	CharacterId Player() const;

	template<class... Values>
	void Log(std::string_view message, const Values&... values) const;

	SignalBus& _signals;
	const SkillAnalyticsSetConfig& _tracked;
	const UnitsSkillsDictionary& _decoders;
	const IPlayerProvider& _players;
	const ICharacterProvider& _heroes;
	const ISkillProvider& _skills;
	const IUnitsDatabase& _units;
	std::vector<Subscription> _listeners;
	Map<CharacterId, Uses> _uses;
	bool _isLogEnabled = false;
};

} // namespace rooftop
