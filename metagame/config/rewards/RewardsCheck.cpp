/*
 * Checks the content packs, the pack for a new game, and the rewards and prices in the
 * configuration, and reports to the ConfigCheck it is given rather than returning a result.
 * CheckRewards goes through the packs first, then looks for a hero in the starting pack, and last
 * walks the configuration with a UsesCheck. That visitor picks out resource contents and resource
 * prices, and leaves the question whether a reward is worth anything to FaultOfReward. Weights and
 * counts are checked only for packs without DropAll.
 */
#include "metagame/config/ConfigCheck.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/heroes/CharacterConfig.h"
#include "metagame/config/rewards/ContentPackConfig.h"
#include "metagame/config/rewards/Uses.h"
#include "metagame/contents/CharacterContent.h"
#include "metagame/contents/ResourceContent.h"
#include "metagame/resources/AdToken.h"
#include "metagame/resources/ResourcePrice.h"

namespace rooftop {

namespace {

// A pack never draws the same thing twice, so it may run out of things to draw.
int CountDifferent(const List<Owned<ContentDropData>>& drops)
{
	// Drops of weights 5, 0 and 2 count as 1 if the first and the last match: the second is
	// skipped and the third is already there.
	std::vector<const IContent*> different;
	for (const ContentDropData& drop : Records(drops))
	{
		auto isSame = [&](const IContent* other) { return other->IsMatch(*drop.Content); };
		// Content is tested before the search, because isSame dereferences it.
		if (drop.Weight > 0 && drop.Content && std::ranges::none_of(different, isSame))
			different.push_back(drop.Content.Get());
	}
	return static_cast<int>(different.size());
}

// A weight of 0 may be meant: it takes something out of the draw.
template<class Choices>
void CheckWeights(Choices&& choices, ConfigCheck& check)
{
	for (const auto& choice : choices)
		check.Advise(choice.Weight != 0, choice.Weight, "Without a weight this is never drawn.");
}

template<class T>
void CheckDrawn(const List<T>& choices, ConfigCheck& check)
{
	// An empty list fails here too. Weights 0 and 0 give one error for the whole list, while 0 and
	// 3 only give advice about the first.
	if (std::ranges::any_of(choices, [](const T& choice) { return choice.Weight > 0; }))
		CheckWeights(choices, check);
	else
		check.Require(false, choices, "One of these needs a weight above 0.");
}

void CheckDraws(const ContentPackConfig& pack, ConfigCheck& check)
{
	CheckDrawn(pack.DropCountSet, check);
	CheckDrawn(pack.DropRaritySet, check);
	// The search by rarity below stops at the first entry, so a second one of the same rarity
	// would go unchecked.
	check.Unique(pack.DropSet, &ContentPackDropConfig::Rarity);
	for (const ContentPackDropConfig& drops : Records(pack.DropSet))
		CheckWeights(Records(drops.ContentDrop), check);
	// Counts of 1 and 3 make this 3, so each rarity that can be chosen must then offer 3 different
	// contents.
	int highestCount = 0;
	for (const ContentPackDropCountConfig& choice : pack.DropCountSet)
		highestCount = std::max(highestCount, choice.Count);
	for (const ContentPackDropRarityConfig& choice : pack.DropRaritySet)
	{
		const auto* drops = FindFirst(pack.DropSet, &ContentPackDropConfig::Rarity, choice.Rarity);
		// A rarity without an entry in DropSet fails as well, and is caught before its drops are
		// counted.
		check.Require(drops && CountDifferent(drops->ContentDrop) >= highestCount, choice,
			"The pack has too few different contents of this rarity.");
	}
}

// Finds rewards by which nobody gains anything, and prices that cost nothing. Ads are watched for 0 tokens.
class UsesCheck final : public Visitor
{
public:
	UsesCheck(const GameConfig& config, ConfigCheck& check) : _config(config), _check(check) {}

	bool Visit(const Description& type, const void* value) override
	{
		// The description tells what the untyped value is, so each cast is valid only behind its
		// own comparison.
		if (&type == DescriptionOf<ResourceContent>())
			if (const auto& given = static_cast<const ResourceContent*>(value)->Resource)
				if (const std::string fault = FaultOfReward(*given, _config); !fault.empty())
					_check.Require(false, given, fault);
		if (&type == DescriptionOf<ResourcePrice>())
			for (const IResource& asked : Records(static_cast<const ResourcePrice*>(value)->Resources))
				_check.Require(asked.Amount.Value() != 0 || dynamic_cast<const AdToken*>(&asked), asked, "Without an Amount this costs nothing.");
		return true;
	}

private:
	const GameConfig& _config;
	ConfigCheck& _check;
};

} // namespace

void CheckRewards(const GameConfig& config, ConfigCheck& check)
{
	check.NotEmpty(config.ContentPackSet);
	check.Define(config.ContentPackSet, &ContentPackConfig::Id);
	for (const ContentPackConfig& pack : Records(config.ContentPackSet))
	{
		check.NotEmpty(pack.DropSet);
		// Contents are checked before DropAll is looked at, since packs of both kinds need them.
		for (const ContentPackDropConfig& drops : Records(pack.DropSet))
			for (const ContentDropData& drop : Records(drops.ContentDrop))
				check.Part(drop.Content);
		if (!pack.DropAll)
			CheckDraws(pack, check);
	}

	const auto* start = FindFirst(config.ContentPackSet, &ContentPackConfig::Id, config.StartGameContentPackId);
	// Content of another kind, an unknown hero and a hidden hero all count as no hero.
	auto givesHero = [&](const ContentDropData& drop) {
		auto* content = dynamic_cast<CharacterContent*>(drop.Content.Get());
		const auto* hero = content ? FindFirst(config.CharacterSet, &CharacterConfig::Id, content->CharacterId) : nullptr;
		return hero && !hero->IsHidden;
	};
	auto hasHero = [&](const ContentPackDropConfig& drops) { return FindFirst(drops.ContentDrop, givesHero); };
	// One hero anywhere in the pack is enough, but only with DropAll, since a draw could miss him.
	check.Require(start && start->DropAll && FindFirst(start->DropSet, hasHero), config.StartGameContentPackId,
		"A new game needs a pack that surely gives a hero.");

	UsesCheck uses(config, check);
	check.Advise([&] { Walk(RecordOf<GameConfig>::Info, &config, uses); });
}

} // namespace rooftop
