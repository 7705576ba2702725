/*
 * Checks that the names in the skill analytics settings exist, and reports each pair whose name
 * doesn't. The static object at the end ties the function to the content checks. Names are looked
 * up in all assets, but only the settings in the loaded library are gone through.
 */
#include "base/records/ContentReader.h"
#include "base/text/Format.h"
#include "engine/assets/Asset.h"
#include "engine/assets/Assets.h"
#include "engine/assets/ContentCheck.h"
#include "game/analytics/SkillAnalyticsSetConfig.h"
#include "game/skills/SkillModel.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/skills/CharacterSkillSetConfig.h"
#include "metagame/config/skills/SkillConfig.h"

#include <algorithm>

namespace rooftop {

namespace {

bool IsSold(const GameConfig& config, const SkillId& skill)
{
	// One set that holds the skill is enough, whichever character it belongs to.
	return std::ranges::any_of(Records(config.CharactersSkillSet),
		[&](const CharacterSkillSetConfig& set) { return FindFirst(set.Skills, &SkillConfig::Id, skill) != nullptr; });
}

// What is misspelt here would only ever count 0.
void CheckWhatIsCounted(const Assets& all, const AssetLibrary& loaded, ContentReader& reader)
{
	const auto config = all.Find<GameConfig>("config");
	const auto models = all.All<SkillModel>();
	auto hasModel = [&](const Text& key) {
		return std::ranges::any_of(models, [&](const auto& model) { return model->Key == key.View(); });
	};
	auto exists = [&](const SkillAnalyticsKeyPair& pair) {
		switch (pair.KeyPairType)
		{
			// Without a config there is nothing to compare with, so the id passes, and the null
			// isn't dereferenced.
			case SkillAnalyticsKeyPairType::SkillId: return !config || IsSold(*config, pair.SkillId);
			case SkillAnalyticsKeyPairType::SkillModelId: return hasModel(pair.SkillModelId);
			case SkillAnalyticsKeyPairType::MovementStateType: return FindKind(pair.MovementStateType.View()) != nullptr;
			// An enumerator, not a text to look up.
			case SkillAnalyticsKeyPairType::CustomEvent: return true;
		}
		// Reached by a number outside the enumeration, which is then reported.
		return false;
	};
	for (const SkillAnalyticsSetConfig* counted : loaded.All<SkillAnalyticsSetConfig>())
		for (const auto& hero : counted->Heroes)
			for (const SkillAnalyticsKeyPair& pair : hero.SkillsAnalytics)
				if (!exists(pair))
					reader.AddError(pair, Format("{0} never does what counts as {1}: nothing has this name.",
						hero.CharacterId, pair.AnalyticsId));
}

const ContentCheck countedCheck(&CheckWhatIsCounted);

} // namespace

} // namespace rooftop
