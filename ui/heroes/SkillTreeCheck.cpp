/*
 * Compares the skills in the game config with the places that each skill tree view lays out, and
 * refuses content where an owner has no entry or too few places. `CheckSkillTrees` walks the
 * trees, then the heroes and gadgets, and leaves the comparison to `CheckPlaces`. `SkillTreeView`
 * throws on the same two mistakes when it draws.
 */
#include "base/records/ContentReader.h"
#include "base/text/Format.h"
#include "engine/assets/Asset.h"
#include "engine/assets/Assets.h"
#include "engine/assets/ContentCheck.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/gadgets/GadgetConfig.h"
#include "metagame/config/skills/CharacterSkillSetConfig.h"
#include "metagame/config/skills/GadgetSkillSetConfig.h"
#include "metagame/config/skills/SkillConfig.h"
#include "ui/heroes/SkillTreeView.h"

#include <algorithm>

namespace rooftop {

namespace {

void CheckPlaces(const SkillTreeView& tree, std::string_view owner, std::ptrdiff_t count, ContentReader& reader)
{
	// Heroes and gadgets share one list, searched by id; the first entry of an owner counts, as it
	// does in `SkillTreeView::FindAnchor`.
	const auto places = std::ranges::find(tree.SkillTreeAnchors, owner, &SkillTreeAnchor::SkillOwnerId);
	if (places == tree.SkillTreeAnchors.end())
		reader.Refuse(tree.SkillTreeAnchors, Format("Nobody says where the skills of {0} stand.", owner));
	else if (count > places->SkillAnchors.Count())
		reader.Refuse(places->SkillAnchors,
			Format("{0} has {1} skills, and there are {2} places for them.", owner, count, places->SkillAnchors.Count()));
}

// Hidden skills take no place: of 8 skills with 1 hidden, 7 count.
std::ptrdiff_t CountShown(const List<Owned<SkillConfig>>& skills)
{
	return std::ranges::count_if(Records(skills), [](const SkillConfig& skill) { return !skill.IsHidden; });
}

// Whoever has more skills than places can't be shown.
void CheckSkillTrees(const Assets& all, const AssetLibrary& loaded, ContentReader& reader)
{
	const auto config = all.Find<GameConfig>("config");
	if (!config)
		return;
	for (const SkillTreeView* tree : loaded.AllParts<SkillTreeView>())
	{
		if (tree->SkillTreeAnchors.IsEmpty()) // it is like another tree
			continue;
		for (const CharacterSkillSetConfig& set : Records(config->CharactersSkillSet))
			CheckPlaces(*tree, set.CharacterId.View(), CountShown(set.Skills), reader);
		// A gadget without a skill set is passed over. With 7 shown skills and 2 default ones, 5
		// places are enough.
		for (const GadgetConfig& gadget : Records(config->GadgetSet)) // what it can from the start isn't shown
			if (const auto* set = FindFirst(config->GadgetsSkillSet, &GadgetSkillSetConfig::GadgetId, gadget.Id))
				CheckPlaces(*tree, gadget.Id.View(), CountShown(set->Skills) - gadget.DefaultSkills.Count(), reader);
	}
}

const ContentCheck skillTreesCheck(&CheckSkillTrees);

} // namespace

} // namespace rooftop
