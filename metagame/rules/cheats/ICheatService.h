#pragma once

#include "base/ids/CharacterId.h"
#include "base/ids/CharacterSkinId.h"
#include "base/ids/SkillId.h"
#include "metagame/contents/Contents.h"

namespace rooftop {

// What testers may give and take. Skins are those of the selected hero.
class ICheatService
{
public:
	virtual ~ICheatService() = default;

	virtual void ApplyContent(const std::shared_ptr<const IContent>& content) = 0;
	virtual void ApplyContent(const Contents& contents) = 0;
	virtual void UnlockCharacterSkill(SkillId skillId) = 0;
	virtual void LockCharacterSkill(SkillId skillId) = 0;
	virtual void UnlockAllCharacterSkills(CharacterId characterId) = 0;
	virtual std::vector<SkillId> LockAllCharacterSkills() = 0; // of the selected hero
	virtual void UnlockCharacterSkin(CharacterSkinId characterSkinId) = 0;
	virtual void LockCharacterSkin(CharacterSkinId characterSkinId) = 0;
	virtual void UnlockAllCharacterSkins() = 0;
	virtual void LockAllCharacterSkins() = 0;
	virtual void LockCharacter(CharacterId characterId) = 0;
};

} // namespace rooftop
