#pragma once

#include "base/ids/LocalizationId.h"
#include "base/ids/SkillId.h"
#include "base/ids/SpriteAssetId.h"
#include "base/ids/VideoClipAssetId.h"
#include "base/records/List.h"

#include <optional>

namespace rooftop {

struct IPrice;
struct SkillComboItemData;

// What is configured for a skill, whoever owns it. Hidden skills don't exist.
class ISkillConfigurationBase
{
public:
	virtual ~ISkillConfigurationBase() = default;

	virtual const List<SkillId>& GetChildSkills(SkillId skillId) const = 0;
	virtual int GetMaxLevel(SkillId skillId) const = 0;
	virtual const IPrice* GetLevelUpPrice(SkillId skillId, int currentLevel) const = 0; // may be null
	virtual bool IsExists(SkillId skillId) const = 0;
	virtual LocalizationId GetLocalizedNameKey(SkillId skillId) const = 0;
	virtual LocalizationId GetLocalizedDescriptionKey(SkillId skillId) const = 0;
	virtual VideoClipAssetId GetVideoClipId(SkillId skillId) const = 0;
	virtual SpriteAssetId GetIconId(SkillId skillId) const = 0;
	virtual SpriteAssetId GetPreviewIconId(SkillId skillId) const = 0;
	virtual const List<SkillComboItemData>& GetComboSequence(SkillId skillId) const = 0;
};

// What is configured for the skills of one kind of owner, heroes or gadgets, and whose they are.
template<class SkillOwnerId>
class IOwnedSkillConfigurationBase : public ISkillConfigurationBase
{
public:
	using OwnerId = SkillOwnerId;

	virtual OwnerId GetOwnerId(SkillId skillId) const = 0;
	virtual std::optional<OwnerId> TryGetOwnerId(SkillId skillId) const = 0;
	virtual const List<SkillId>& GetAllSkills(OwnerId ownerId) const = 0; // in authored order
};

} // namespace rooftop
