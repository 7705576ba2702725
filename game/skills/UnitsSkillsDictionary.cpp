/*
 * Finds what a bought skill gives at a level, which icon belongs to a family and which decoder
 * belongs to a unit. GetDecoder() leads from a preset to its UnitSkillsDecoder, whose parts answer
 * the rest. The lookups walk their lists from the front, so the first match wins, and they change
 * nothing; BeginTurnsAnew() alone writes, to the live sequences.
 */
#include "game/skills/UnitsSkillsDictionary.h"

#include "engine/assets/ContentRule.h"
#include "engine/assets/LiveAssets.h"
#include "game/skills/SkillModel.h"
#include "game/skills/launch/ActiveSkillsUsageSequence.h"
#include "game/units/UnitPreset.h"

#include <algorithm>

namespace rooftop {

DESCRIBE(SkillsStorage, ActiveSkills, PassiveSkills)
DESCRIBE(DecodedSkill, Id, SkillLevels)
DESCRIBE(SkillsDecoderConfiguration, DecodedSkills)
DESCRIBE(SkillResource, Model, Icon)
DESCRIBE(SkillsResources, ResourcesList, ImprovementList)
DESCRIBE(UnitSkillsDecoder, Preset, Decoder, ActiveSkillsSequence, ActiveSkillsResources)
DESCRIBE(UnitsSkillsDictionary, DefaultDecoder, SkinDecoders)
RULE(UnitsSkillsDictionary, SkinDecoders, Needed())

const SkillsStorage& SkillsDecoderConfiguration::GetDecodedSkill(SkillId skillId, int level) const
{
	// Static, because the result is a reference that must outlive the call.
	static const SkillsStorage nothing;
	const auto* decoded = std::ranges::find(DecodedSkills, skillId, &DecodedSkill::Id);
	if (decoded == DecodedSkills.end() || decoded->SkillLevels.IsEmpty())
		return nothing;
	// Level 1 is index 0. With three levels, level 5 gives index 2, and level 0 gives index 0. The
	// list must not be empty here, or the upper bound would be -1, below the lower one.
	return decoded->SkillLevels[std::clamp(level - 1, 0, decoded->SkillLevels.Count() - 1)];
}

bool SkillsDecoderConfiguration::IsPassiveSkill(SkillId skillId, int level) const
{
	// A level that gives both kinds of skills counts as passive.
	return !GetDecodedSkill(skillId, level).PassiveSkills.IsEmpty();
}

SkillId SkillsDecoderConfiguration::FindSkillOf(std::string_view activeModel) const
{
	for (const DecodedSkill& skill : DecodedSkills)
		for (const SkillsStorage& level : skill.SkillLevels)
			for (const auto& model : level.ActiveSkills)
				if (model->Key == activeModel)
					return skill.Id;
	return {};
}

static const SkillResource* FindByFamily(const List<SkillResource>& resources, std::string_view family)
{
	for (const SkillResource& resource : resources)
		if (resource.Model && resource.Model->SkillFamily == family)
			return &resource;
	return nullptr;
}

const SkillResource* SkillsResources::GetResource(std::string_view family) const
{
	return FindByFamily(ResourcesList, family);
}

const SkillResource* SkillsResources::GetImprovementResource(std::string_view family) const
{
	return FindByFamily(ImprovementList, family);
}

const UnitSkillsDecoder& UnitsSkillsDictionary::GetDecoder(const UnitPreset& preset) const
{
	// Ids are compared, not objects, so another preset object with the same Id finds the decoder
	// too.
	for (const UnitSkillsDecoder& decoder : SkinDecoders)
		if (decoder.Preset && decoder.Preset->Id == preset.Id)
			return decoder;
	return DefaultDecoder;
}

void UnitsSkillsDictionary::BeginTurnsAnew() const
{
	const auto begin = [](const UnitSkillsDecoder& decoder) {
		// Copies the loaded sequence over its live counterpart, which drops the turns taken so
		// far.
		if (decoder.ActiveSkillsSequence)
			Live(decoder.ActiveSkillsSequence) = *decoder.ActiveSkillsSequence;
	};
	begin(DefaultDecoder);
	for (const UnitSkillsDecoder& decoder : SkinDecoders)
		begin(decoder);
}

} // namespace rooftop
