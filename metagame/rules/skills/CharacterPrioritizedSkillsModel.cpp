/*
 * Picks skills that the player could obtain next. Candidates come from the skill trees of the
 * obtained heroes, pass a cash price band, are sorted by price, shuffled with a seed made from the
 * device id and cut to length. The same candidates in the same order thus give the same picks on a
 * device.
 */
#include "metagame/rules/skills/CharacterPrioritizedSkillsModel.h"

#include "base/Guid.h"
#include "base/random/RandomServiceProvider.h"
#include "base/sequences/IEnumerableExtensions.h"
#include "base/sequences/MergeSort.h"
#include "metagame/resources/Cash.h"
#include "metagame/resources/ResourcePrice.h"
#include "metagame/rules/game/IDeviceIdProvider.h"
#include "metagame/rules/heroes/Character.h"
#include "metagame/rules/heroes/ICharacterProvider.h"
#include "metagame/rules/skills/ICharacterSkillTreeModel.h"
#include "metagame/rules/skills/Skill.h"
#include "metagame/rules/wallet/PriceComparerFactory.h"

namespace rooftop {

namespace {

// Neither what is nearly free nor the most expensive skills.
constexpr int lowestPrice = 50, highestPrice = 15000;

bool IsInPriceBand(const Skill& skill)
{
	// A price of another type, or one without cash, is outside the band. Both bounds belong to it:
	// 50 and 15000 pass, 49 and 15001 do not.
	auto* price = dynamic_cast<const ResourcePrice*>(&skill.LevelUpPrice());
	const Cash* cash = price ? price->FindResource<Cash>() : nullptr;
	return cash && cash->Amount.Value() >= lowestPrice && cash->Amount.Value() <= highestPrice;
}

} // namespace

std::vector<std::shared_ptr<Skill>> CharacterPrioritizedSkillsModel::GetAvailablePrioritizedSkills(
	int skillCount) const
{
	std::vector<std::shared_ptr<Skill>> skills;
	for (const std::shared_ptr<Character>& hero : _heroes.GetObtained())
		for (const std::shared_ptr<Skill>& skill : _trees.GetAllSkills(hero->Id()))
			if (_trees.CanObtainSkill(hero->Id(), skill->Id()) && IsInPriceBand(*skill))
				skills.push_back(skill);

	// A seeded shuffle repeats its result only for the same input order. Sorting by price first
	// makes that order depend less on how the heroes are listed.
	PriceComparer compare = PriceComparerFactory::Create(SortOrder::Ascending);
	MergeSort(skills, [&](const std::shared_ptr<Skill>& first, const std::shared_ptr<Skill>& second) {
		return compare(&first->LevelUpPrice(), &second->LevelUpPrice()) < 0;
	});

	// Looks like chance, but stays the same on a device.
	std::shared_ptr<IRandomService> random = RandomServiceProvider::Create(Guid::Parse(_device.Get()).Hash());
	std::vector<std::shared_ptr<Skill>> picks = IEnumerableExtensions::Shuffle(skills, *random);
	// Fewer candidates than asked for are all kept: 3 found and 5 wanted gives 3.
	picks.resize(std::min<std::size_t>(picks.size(), skillCount));
	return picks;
}

} // namespace rooftop
