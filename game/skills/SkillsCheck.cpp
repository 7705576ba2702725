#include "base/records/ContentReader.h"
#include "base/text/Format.h"
#include "engine/assets/Asset.h"
#include "engine/assets/Assets.h"
#include "engine/assets/ContentCheck.h"
#include "game/skills/SkillModel.h"
#include "game/skills/UnitsSkillsDictionary.h"
#include "game/skills/groups/OrderedSkillGroupSkill.h"
#include "game/skills/launch/ActiveSkillsUsageSequence.h"
#include "game/units/UnitPreset.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/skills/CharacterSkillSetConfig.h"
#include "metagame/config/skills/GadgetSkillSetConfig.h"
#include "metagame/config/skills/SkillConfig.h"

#include <algorithm>

namespace rooftop {

namespace {

using ActiveSkills = List<std::shared_ptr<const ActiveSkillModel>>;

// Of two skills that run the first hears the buttons, and that must be the member.
void CheckGroups(const ActiveSkills& skills, ContentReader& reader)
{
	for (const auto& skill : skills)
		if (const auto* group = dynamic_cast<const OrderedSkillGroupModel*>(skill.get()))
			for (const auto& member : group->OrderedSkillModels)
				if (std::find(&skill, skills.end(), member) != skills.end())
					reader.AddError(skill, Format("{0} must stand behind its member {1}.", group->Key, member->Key));
}

template<class Model>
void CheckKeys(const List<std::shared_ptr<const Model>>& skills, ContentReader& reader)
{
	for (auto skill = skills.begin(); skill != skills.end(); ++skill)
		if (!*skill || (*skill)->Key.empty())
			reader.AddError(*skill, "This needs a skill with a key.");
		else if (std::any_of(skills.begin(), skill, [&](const auto& other) { return other && other->Key == (*skill)->Key; }))
			reader.AddError(*skill, Format("Another skill before it has the key {0}, so the unit doesn't get this one.", (*skill)->Key));
}

void CheckDecoder(const SkillsDecoderConfiguration& decoder, const GameConfig* config, ContentReader& reader)
{
	auto knows = [](const auto& sets, SkillId id) {
		return std::ranges::any_of(Records(sets),
			[&](const auto& set) { return FindFirst(set.Skills, &SkillConfig::Id, id) != nullptr; });
	};
	for (const DecodedSkill& skill : decoder.DecodedSkills)
	{
		if (config && !knows(config->CharactersSkillSet, skill.Id) && !knows(config->GadgetsSkillSet, skill.Id))
			reader.AddError(skill.Id, Format("Nobody can buy the skill {0}.", skill.Id));
		for (const SkillsStorage& level : skill.SkillLevels)
		{
			CheckKeys(level.ActiveSkills, reader);
			CheckKeys(level.PassiveSkills, reader);
			CheckGroups(level.ActiveSkills, reader);
		}
	}
}

// A skill listens to the button of its own family alone.
void CheckButtons(const ActiveSkillsUsageSequence& usage, ContentReader& reader)
{
	for (const SkillUsageSequence& button : usage.SkillsExecutionOrderByFamily)
		for (const auto& skill : button.Sequence)
			if (skill && skill->SkillFamily != button.SkillFamily)
				reader.AddError(skill, Format("The button {0} never starts {1}, whose SkillFamily is {2}.",
										   button.SkillFamily, skill->Key, skill->SkillFamily));
}

void CheckSkillsOfUnits(const Assets& all, const AssetLibrary& loaded, ContentReader& reader)
{
	const auto config = all.Find<GameConfig>("config");
	for (const Asset& asset : loaded.Assets)
	{
		if (asset.Kind == &RecordOf<UnitPreset>::Info)
		{
			const SkillsList& skills = static_cast<const UnitPreset*>(asset.Record.get())->Skills;
			CheckKeys(skills.ActiveSkills, reader);
			CheckKeys(skills.PassiveSkills, reader);
			CheckGroups(skills.ActiveSkills, reader);
		}
		if (asset.Kind == &RecordOf<UnitsSkillsDictionary>::Info)
			for (const auto& unit : static_cast<const UnitsSkillsDictionary*>(asset.Record.get())->SkinDecoders)
			{
				if (unit.Decoder)
					CheckDecoder(*unit.Decoder, config.get(), reader);
				if (unit.ActiveSkillsSequence)
					CheckButtons(*unit.ActiveSkillsSequence, reader);
			}
	}
}

const ContentCheck skillsCheck(&CheckSkillsOfUnits);

} // namespace

} // namespace rooftop
