#pragma once

#include "base/ids/CharacterId.h"

#include <memory>
#include <optional>
#include <vector>

namespace rooftop {

class IBattlePassProvider;
class IBattlePassSequenceService;
class ICharacterUnlockProvider;
class IDistrictProgressionProvider;
class IDistrictProgressionService;
class IGameFeaturesConfiguration;
class IHeroBoxService;
struct ContentItem;
enum class CharacterSelectButtonType;

// The level of a district that brings a hero, and how far the player is.
struct HeroAtDistrictLevel
{
	int CurrentLevel = 0;
	int RewardLevel = 0;
};

struct HeroAtBattlePassLevel
{
	int RewardLevel = 0;
	bool IsPremium = false;
	bool IsForSale = false; // the player lacks the premium pass, without which he won't get there
};

// How the player can win the heroes whom he lacks.
class WaysToHeroes
{
public:
	WaysToHeroes(const IGameFeaturesConfiguration& features, const ICharacterUnlockProvider& unlocks,
		const IHeroBoxService& boxes, const IDistrictProgressionProvider& progressions,
		const IDistrictProgressionService& districtRewards, const IBattlePassProvider& battlePass,
		const IBattlePassSequenceService& battlePassRewards)
		: _features(features), _unlocks(unlocks), _boxes(boxes), _progressions(progressions),
		  _districtRewards(districtRewards), _battlePass(battlePass), _battlePassRewards(battlePassRewards) {}

	// The heroes that levels bring. Callers that ask for several heroes hand this on to `Find`.
	std::vector<CharacterId> HeroesInRewards() const;

	// None while the progression that brings the hero hasn't begun.
	std::optional<CharacterSelectButtonType> Find(const CharacterId& hero, const std::vector<CharacterId>& inRewards) const;

	std::optional<HeroAtDistrictLevel> FindInDistricts(const CharacterId& hero) const;
	std::optional<HeroAtBattlePassLevel> FindInBattlePass(const CharacterId& hero) const;

private:
	std::vector<std::shared_ptr<const ContentItem>> Rewards() const; // of the battle pass, or of districts without it
	bool HasProgressed() const;

	const IGameFeaturesConfiguration& _features;
	const ICharacterUnlockProvider& _unlocks;
	const IHeroBoxService& _boxes;
	const IDistrictProgressionProvider& _progressions;
	const IDistrictProgressionService& _districtRewards;
	const IBattlePassProvider& _battlePass;
	const IBattlePassSequenceService& _battlePassRewards;
};

} // namespace rooftop
