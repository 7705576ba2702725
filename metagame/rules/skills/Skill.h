#pragma once

#include "base/ids/LocalizationId.h"
#include "base/ids/SkillId.h"
#include "base/ids/SpriteAssetId.h"
#include "base/ids/VideoClipAssetId.h"
#include "base/records/List.h"

#include <memory>

namespace rooftop {

class ISkillConfigurationBase;
struct IPrice;
struct SkillComboItemData;
struct SkillState;

// A skill of a hero or a gadget, and how far the player has come with it. There is one object for each, see
// `ISkillFactory`.
class Skill
{
public:
	Skill(std::shared_ptr<SkillState> state, const ISkillConfigurationBase& configuration);

	const std::shared_ptr<SkillState>& State() const { return _state; }
	SkillId Id() const;
	int Level() const; // 0 until it is obtained
	bool IsObtained() const { return Level() > 0; }
	int MaxLevel() const;
	bool HasMaxLevel() const { return Level() >= MaxLevel(); }
	bool CanLevelUp() const { return !HasMaxLevel(); }

	// The price of the next level, which at level 0 is that of the skill itself. Nothing at the last level.
	const IPrice& LevelUpPrice() const;
	void LevelUp(); // without paying

	LocalizationId LocalizedNameKey() const;
	LocalizationId LocalizedDescriptionKey() const;
	SpriteAssetId IconId() const;
	SpriteAssetId PreviewIconId() const;
	rooftop::VideoClipAssetId VideoClipId() const;
	const List<SkillComboItemData>& ComboSequence() const;

	// Lets it be a node of a skill tree.
	bool Equals(const Skill& other) const { return Id() == other.Id(); }

private:
	std::shared_ptr<SkillState> _state;
	const ISkillConfigurationBase& _configuration;
};

} // namespace rooftop
