/*
 * Declares the service through which testers change what the player owns. It needs two views of
 * the same things: what the configuration offers, for unlocking, and what the player has obtained,
 * for locking. Its collaborators are held by reference and must outlive it.
 */
#pragma once

#include "metagame/rules/cheats/ICheatService.h"
#include "metagame/rules/game/ISignalObserver.h"

namespace rooftop {

class ICharacterConfiguration;
class ICharacterService;
class ICharacterSkillConfiguration;
class ICharacterSkinSetProvider;
class IContentService;
class IGameStateStorage;
class ISkillFactory;
class ISkillProvider;

class CheatService final : public ICheatService
{
public:
	CheatService(IContentService& contents, IGameStateStorage& storage, ISkillFactory& skillFactory,
		const ISkillProvider& skills, const ICharacterConfiguration& heroes,
		const ICharacterSkillConfiguration& heroSkills, const ICharacterService& heroService,
		ISignalObserver& signals, const ICharacterSkinSetProvider& skinSet)
		: _contents(contents), _storage(storage), _skillFactory(skillFactory), _skills(skills), _heroes(heroes),
		  _heroSkills(heroSkills), _heroService(heroService), _signals(signals), _skinSet(skinSet) {}

	void ApplyContent(const std::shared_ptr<const IContent>& content) override;
	void ApplyContent(const Contents& contents) override;
	void UnlockCharacterSkill(SkillId skillId) override;
	void LockCharacterSkill(SkillId skillId) override;
	void UnlockAllCharacterSkills(CharacterId characterId) override;
	std::vector<SkillId> LockAllCharacterSkills() override;
	void UnlockCharacterSkin(CharacterSkinId characterSkinId) override;
	void LockCharacterSkin(CharacterSkinId characterSkinId) override;
	void UnlockAllCharacterSkins() override;
	void LockAllCharacterSkins() override;
	void LockCharacter(CharacterId characterId) override;

private:
	// Neither of these two helpers saves or fires a signal, so a new caller has to see to that.
	std::vector<SkillId> TakeSkills(CharacterId characterId);
	void TakeSkins(CharacterId characterId);

	IContentService& _contents;
	IGameStateStorage& _storage;
	ISkillFactory& _skillFactory;
	// Answers which skills of a hero were obtained, whereas _heroSkills below lists those he can
	// have.
	const ISkillProvider& _skills;
	// Knows the skins of a hero and which one is the default; the selected hero comes from
	// _heroService.
	const ICharacterConfiguration& _heroes;
	const ICharacterSkillConfiguration& _heroSkills;
	const ICharacterService& _heroService;
	ISignalObserver& _signals;
	// The reference is const, yet the set it hands out can be changed: LockAllCharacterSkins adds
	// the default skin through it.
	const ICharacterSkinSetProvider& _skinSet;
};

} // namespace rooftop
