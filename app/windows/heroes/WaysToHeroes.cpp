/*
 * Tells by what way a hero can be got and at which level he waits. Rewards and Find follow one
 * switch: the battle pass if it is enabled, the districts if not. HeroesInRewards gathers the
 * heroes once, and its result goes into Find for each hero, so the rewards aren't walked every
 * time. FindInDistricts and FindInBattlePass don't look at the switch; the caller picks the one
 * that fits.
 */
#include "app/windows/heroes/WaysToHeroes.h"

#include "app/windows/heroes/HeroInReward.h"
#include "game/city/IHeroBoxService.h"
#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/features/IGameFeaturesConfiguration.h"
#include "metagame/contents/ContentItem.h"
#include "metagame/info/BattlePassRewardInfo.h"
#include "metagame/info/ProgressionReward.h"
#include "metagame/rules/battlepass/BattlePass.h"
#include "metagame/rules/battlepass/IBattlePassProvider.h"
#include "metagame/rules/battlepass/IBattlePassSequenceService.h"
#include "metagame/rules/districts/DistrictProgression.h"
#include "metagame/rules/districts/IDistrictProgressionProvider.h"
#include "metagame/rules/districts/IDistrictProgressionService.h"
#include "metagame/rules/heroes/ICharacterUnlockProvider.h"
#include "ui/heroes/CharacterSelectViewModel.h"

#include <algorithm>

namespace rooftop {

std::vector<std::shared_ptr<const ContentItem>> WaysToHeroes::Rewards() const
{
	std::vector<std::shared_ptr<const ContentItem>> all;
	// Generic, because rewards of the pass and of the districts differ in type but share
	// RewardContent. The shared pointers keep the contents alive after the reward lists are gone.
	auto add = [&](const auto& rewards) {
		for (const auto& reward : rewards)
			all.push_back(reward.RewardContent);
	};
	if (_features.Get().IsBattlePassEnabled)
	{
		add(_battlePassRewards.GetRewards(BattlePassSequenceId::Free));
		add(_battlePassRewards.GetRewards(BattlePassSequenceId::Premium));
	}
	else
		for (const DistrictProgression& progression : _progressions.GetAllProgressions())
			add(_districtRewards.GetAllRewards(progression.DistrictId()));
	return all;
}

// A hero in several rewards appears several times, which is no matter to Find, as it only asks
// whether he is there.
std::vector<CharacterId> WaysToHeroes::HeroesInRewards() const
{
	std::vector<CharacterId> heroes;
	for (const auto& reward : Rewards())
		if (const CharacterId hero = HeroInReward(*reward); !hero.IsMissing())
			heroes.push_back(hero);
	return heroes;
}

// The first match wins. A hero up for unlock is found whatever the rewards hold; one in no reward
// comes from a box or a special event; one in a reward gives nothing until the player has made
// progress. The list has to come from HeroesInRewards under the same state of the switch.
std::optional<CharacterSelectButtonType> WaysToHeroes::Find(
	const CharacterId& hero, const std::vector<CharacterId>& inRewards) const
{
	using enum CharacterSelectButtonType;
	if (std::ranges::count(_unlocks.GetCharactersForUnlock(), hero))
		return AvailableForDiscoveryForPercents;
	if (!std::ranges::count(inRewards, hero))
		return _boxes.IsCharacterAvailableInHeroBox(hero) ? AvailableForDiscoveryInWorld : AvailableForSpecialEvent;
	if (!HasProgressed())
		return std::nullopt;
	return _features.Get().IsBattlePassEnabled ? AvailableForDiscoveryInBattlePass : AvailableForDiscoveryInProgression;
}

// Level 0 is no progress. Among districts one above 0 is enough, and with no districts the answer
// is no.
bool WaysToHeroes::HasProgressed() const
{
	if (_features.Get().IsBattlePassEnabled)
		return _battlePass.Get().LevelInfo().Level > 0;
	return std::ranges::any_of(_progressions.GetAllProgressions(),
		[](const DistrictProgression& progression) { return progression.LevelInfo().Level > 0; });
}

// The first district with the hero wins. The result pairs the district's present level with that
// of the reward: {2, 5} means level 2 reached and the hero at 5.
std::optional<HeroAtDistrictLevel> WaysToHeroes::FindInDistricts(const CharacterId& hero) const
{
	for (const DistrictProgression& progression : _progressions.GetAllProgressions())
		if (const auto rewards = _districtRewards.GetAllRewards(progression.DistrictId());
			const auto* reward = FindRewardWith(hero, rewards))
			return HeroAtDistrictLevel{progression.LevelInfo().Level, reward->Level};
	return std::nullopt;
}

// If both tracks bring him, the premium one counts.
std::optional<HeroAtBattlePassLevel> WaysToHeroes::FindInBattlePass(const CharacterId& hero) const
{
	// The last field says that the premium track still has to be activated. A premium reward at
	// level 10 gives {10, true, true} before that and {10, true, false} after; a free one gives
	// {10, false, false}.
	for (const bool isPremium : {true, false})
		if (const auto rewards =
				_battlePassRewards.GetRewards(isPremium ? BattlePassSequenceId::Premium : BattlePassSequenceId::Free);
			const auto* reward = FindRewardWith(hero, rewards))
			return HeroAtBattlePassLevel{reward->Level, isPremium, isPremium && !_battlePass.Get().IsPremiumActivated()};
	return std::nullopt;
}

} // namespace rooftop
