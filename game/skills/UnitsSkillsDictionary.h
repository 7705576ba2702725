#pragma once

#include "base/ids/SkillId.h"
#include "base/ids/SpriteAssetId.h"
#include "base/records/Describe.h"

namespace rooftop {

struct ActiveSkillModel;
struct ActiveSkillsUsageSequence;
struct PassiveSkillModel;
struct UnitPreset;

// What a bought skill gives its hero at one level.
struct SkillsStorage
{
	List<std::shared_ptr<const ActiveSkillModel>> ActiveSkills = Empty;
	List<std::shared_ptr<const PassiveSkillModel>> PassiveSkills = Empty;

	DESCRIBED(SkillsStorage)
};

struct DecodedSkill
{
	SkillId Id;
	List<SkillsStorage> SkillLevels = Empty; // from level 1

	DESCRIBED(DecodedSkill)
};

// Turns the skills that can be bought, of a hero and of his gadgets, into what he can do with them.
struct SkillsDecoderConfiguration
{
	List<DecodedSkill> DecodedSkills = Empty;

	// Levels above the last one count as the last. A skill that isn't listed gives nothing.
	const SkillsStorage& GetDecodedSkill(SkillId skillId, int level) const;
	bool IsPassiveSkill(SkillId skillId, int level) const;
	SkillId FindSkillOf(std::string_view activeModel) const; // the skill that gives this model at some level

	DESCRIBED(SkillsDecoderConfiguration)
};

struct SkillResource
{
	std::shared_ptr<const ActiveSkillModel> Model;
	SpriteAssetId Icon;

	DESCRIBED(SkillResource)
};

// The icons on the skill buttons.
struct SkillsResources
{
	List<SkillResource> ResourcesList = Empty;
	List<SkillResource> ImprovementList = Empty; // icons that are shown beside a button

	// The first icon of the family; null if there is none.
	const SkillResource* GetResource(std::string_view family) const;
	const SkillResource* GetImprovementResource(std::string_view family) const;

	DESCRIBED(SkillsResources)
};

// All that is to know of the skills of a kind of unit, besides those that it has by itself.
struct UnitSkillsDecoder
{
	std::shared_ptr<const UnitPreset> Preset;
	std::shared_ptr<const SkillsDecoderConfiguration> Decoder;
	std::shared_ptr<const ActiveSkillsUsageSequence> ActiveSkillsSequence; // which skill a button starts
	std::shared_ptr<const SkillsResources> ActiveSkillsResources;

	DESCRIBED(UnitSkillsDecoder)
};

struct UnitsSkillsDictionary
{
	UnitSkillsDecoder DefaultDecoder; // for kinds without one of their own
	List<UnitSkillsDecoder> SkinDecoders = Empty;

	const UnitSkillsDecoder& GetDecoder(const UnitPreset& preset) const;

	// Skills of one button take turns for as long as the game runs. This begins all turns anew.
	void BeginTurnsAnew() const;

	DESCRIBED(UnitsSkillsDictionary)
};

} // namespace rooftop
