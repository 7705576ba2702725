/*
 * The read-only view of the configured heroes, keyed by hero id. IsExists and GetAllCharacters
 * tell which ids can be used; the getters expect such an id. Single values come back as copies,
 * while lists of skills, skins, stats and videos are references.
 */
#pragma once

#include "base/ids/CharacterId.h"
#include "base/ids/CharacterSkinId.h"
#include "base/ids/SkillId.h"
#include "base/ids/SpriteAssetId.h"
#include "base/ids/VideoClipAssetId.h"
#include "base/records/List.h"
#include "base/records/Owned.h"

#include <vector>

namespace rooftop {

struct CharacterSkinConfig;
struct IPrice;
struct Stat;

// What is configured for a hero. Hidden heroes don't exist, except for their skins.
class ICharacterConfiguration
{
public:
	virtual ~ICharacterConfiguration() = default;

	// The greatest configured level number, which is not necessarily the number of levels.
	virtual int GetMaxLevel(CharacterId characterId) const = 0;
	virtual float GetBaseDamage(CharacterId characterId) const = 0;
	virtual const List<SkillId>& GetDefaultSkills(CharacterId characterId) const = 0;
	virtual CharacterSkinId GetDefaultSkin(CharacterId characterId) const = 0;
	virtual const List<Owned<CharacterSkinConfig>>& GetAllSkins(CharacterId characterId) const = 0;
	// The price of leaving currentLevel for the next level.
	virtual const IPrice* GetLevelUpPrice(CharacterId characterId, int currentLevel) const = 0; // may be null
	// The stats stored for exactly this level; they aren't summed over the levels below it.
	virtual const List<Stat>& GetStats(CharacterId characterId, int level) const = 0;
	virtual const List<VideoClipAssetId>& GetPreviewVideos(CharacterId characterId) const = 0;
	virtual SpriteAssetId GetCharactersListIconId(CharacterId characterId) const = 0;
	virtual SpriteAssetId GetPromoCharacterIconId(CharacterId characterId) const = 0;
	// False for unknown and hidden heroes; the id must not be empty.
	virtual bool IsExists(CharacterId characterId) const = 0;
	virtual std::vector<CharacterId> GetAllCharacters() const = 0; // in roster order
};

} // namespace rooftop
