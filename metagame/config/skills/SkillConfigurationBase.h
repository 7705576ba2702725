/*
 * Declares the layer between the skill interfaces and their two facades. A facade derives from it
 * with its interface as the argument and tells the constructor which index to use; what remains
 * for it are the queries that need its kind of owner.
 */
#pragma once

#include "metagame/config/skills/ISkillConfigurationBase.h"

namespace rooftop {

class IGameConfigProvider;
struct GameConfigIndexes;
struct SkillConfig;
template<class OwnerId> class SkillIndex;

// What the facades of heroes' and of gadgets' skills share. `Interface` is what the facade implements.
template<class Interface>
class SkillConfigurationBase : public Interface
{
public:
	using typename Interface::OwnerId;

	const List<SkillId>& GetChildSkills(SkillId skillId) const override;
	int GetMaxLevel(SkillId skillId) const override;
	const IPrice* GetLevelUpPrice(SkillId skillId, int currentLevel) const override;
	bool IsExists(SkillId skillId) const override;
	LocalizationId GetLocalizedNameKey(SkillId skillId) const override;
	LocalizationId GetLocalizedDescriptionKey(SkillId skillId) const override;
	VideoClipAssetId GetVideoClipId(SkillId skillId) const override;
	SpriteAssetId GetIconId(SkillId skillId) const override;
	SpriteAssetId GetPreviewIconId(SkillId skillId) const override;
	const List<SkillComboItemData>& GetComboSequence(SkillId skillId) const override;
	std::optional<OwnerId> TryGetOwnerId(SkillId skillId) const override;

protected:
	// Protected, since only a facade knows which index goes with its interface.
	SkillConfigurationBase(IGameConfigProvider& provider, SkillIndex<OwnerId> GameConfigIndexes::*index)
		: _provider(provider), _index(index) {}

	// Open to the facades because they look up owners and their skills themselves.
	const SkillIndex<OwnerId>& Index() const;

private:
	const SkillConfig& GetSkillConfig(SkillId skillId) const;

	IGameConfigProvider& _provider;
	// A pointer to a member rather than to an index: it is bound to no config and can be applied
	// to the indexes of whichever one is current.
	SkillIndex<OwnerId> GameConfigIndexes::* _index;
};

} // namespace rooftop
