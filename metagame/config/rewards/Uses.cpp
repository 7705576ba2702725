/*
 * Decides whether a reward is worth giving by searching the configuration for something that costs
 * it. FaultOfReward asks HasUse first and looks at the amount afterwards. HasUse looks for
 * character parts in the unlock sequences, and for other resources in the prices of skills, skins
 * and offers.
 */
#include "metagame/config/rewards/Uses.h"

#include "base/text/Format.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/heroes/CharacterUnlockSequenceSetConfig.h"
#include "metagame/config/shop/OfferConfig.h"
#include "metagame/config/skills/CharacterSkillSetConfig.h"
#include "metagame/config/skills/GadgetSkillSetConfig.h"
#include "metagame/config/skills/SkillConfig.h"
#include "metagame/config/skins/CharacterSkinConfig.h"
#include "metagame/config/skins/CharacterSkinSetConfig.h"
#include "metagame/resources/CharacterParts.h"
#include "metagame/resources/ResourcePrice.h"

namespace rooftop {

namespace {

// Parts are of use if their hero stands anywhere in one of the sequences.
bool Unlocks(const CharacterParts& parts, const CharacterUnlockSequenceSetConfig& set)
{
	return FindFirst(set.Items, [&](const CharacterUnlockSequenceConfig& sequence) {
		return FindFirst(sequence.Sequence, &CharacterUnlockSequenceItemConfig::CharacterId, parts.CharacterId);
	});
}

bool HasUse(const IResource& resource, const GameConfig& config)
{
	// An amount of 0 doesn't count: 0 ad tokens mean that the player watches an ad.
	const auto isAsked = [&](const Owned<IPrice>& price) {
		// A missing price, or one of another kind, gives null here and asks for nothing.
		const auto* resources = dynamic_cast<const ResourcePrice*>(price.Get());
		return resources && FindFirst(resources->Resources, [&](const IResource& part) {
			return part.Amount.Value() > 0 && part.IsMatch(resource);
		});
	};
	// Generic, since the skill sets of characters and of gadgets are different types that both
	// have Skills.
	const auto isAskedForSkill = [&](const auto& owner) {
		return FindFirst(owner.Skills, [&](const SkillConfig& skill) {
			return FindFirst(skill.Levels, [&](const SkillLevelConfig& level) { return isAsked(level.LevelUpPrice); });
		});
	};
	const auto isAskedForSkin = [&](const CharacterSkinSetConfig& hero) {
		return FindFirst(hero.CharacterSkinConfigs, [&](const CharacterSkinConfig& skin) { return isAsked(skin.Price); });
	};
	// Parts are decided here alone: a price that asks for them doesn't count, and without unlock
	// sequences they have no use.
	if (const auto* parts = dynamic_cast<const CharacterParts*>(&resource))
		return config.CharacterUnlockSequenceSet && Unlocks(*parts, *config.CharacterUnlockSequenceSet);
	return FindFirst(config.CharactersSkillSet, isAskedForSkill) || FindFirst(config.GadgetsSkillSet, isAskedForSkill)
		|| FindFirst(config.CharactersSkinSet, isAskedForSkin)
		|| FindFirst(config.OfferSet, [&](const OfferConfig& offer) { return isAsked(offer.Price); });
}

} // namespace

std::string FaultOfReward(const IResource& given, const GameConfig& config)
{
	// Comes before the amount, so a useless resource with an Amount of 0 is reported as useless.
	if (!HasUse(given, config))
		return Format("Nobody can spend this: nothing costs {0}.", KindName(given));
	return given.Amount.Value() != 0 ? "" : "Without an Amount he gets nothing.";
}

} // namespace rooftop
