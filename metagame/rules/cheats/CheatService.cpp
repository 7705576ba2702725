/*
 * Gives content to the player and takes it back. Giving goes through the content service, while
 * taking edits the lists of the saved state directly, by id. The taking methods must therefore
 * keep the rest in step themselves: the skill factory, the skin the hero wears, the save and, for
 * a lost hero, the signal. Locking skins or a hero first checks that the heroes concerned are in
 * the saved character set.
 */
#include "metagame/rules/cheats/CheatService.h"

#include "base/Errors.h"
#include "base/events/SignalBus.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/heroes/ICharacterConfiguration.h"
#include "metagame/config/skills/ICharacterSkillConfiguration.h"
#include "metagame/config/skins/CharacterSkinConfig.h"
#include "metagame/contents/CharacterSkinContent.h"
#include "metagame/contents/SkillContent.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/heroes/Character.h"
#include "metagame/rules/heroes/CharacterSignals.h"
#include "metagame/rules/heroes/ICharacterService.h"
#include "metagame/rules/rewards/IContentService.h"
#include "metagame/rules/skills/ISkillFactory.h"
#include "metagame/rules/skills/ISkillProvider.h"
#include "metagame/rules/skills/Skill.h"
#include "metagame/rules/skins/CharacterSkinSet.h"
#include "metagame/rules/skins/ICharacterSkinSetProvider.h"
#include "metagame/state/CharacterSetState.h"
#include "metagame/state/GameState.h"
#include "metagame/state/SkillSetState.h"

namespace rooftop {

namespace {

// Takes all items with this id out of the list, and answers how many there were.
template<class T>
int Take(List<Owned<T>>& list, const auto& id)
{
	return list.RemoveAll([&](const Owned<T>& item) { return item->Id == id; });
}

// A lent hero isn't the player's: nothing is taken while one plays, or no other might be left when it goes.
void CheckIsOwned(const GameState& game, CharacterId hero)
{
	Found<InvalidOperationException>(FindFirst(game.CharacterSet->Characters, &CharacterState::Id, hero),
		"Can't find {0} with id {1}", "CharacterState", hero);
}

} // namespace

void CheatService::ApplyContent(const std::shared_ptr<const IContent>& content)
{
	_contents.TryApplyContent(content);
}

void CheatService::ApplyContent(const Contents& contents) { _contents.ApplyContent(contents); }

void CheatService::UnlockCharacterSkill(SkillId skillId)
{
	_contents.TryApplyContent(std::make_shared<SkillContent>(skillId, 1));
}

void CheatService::LockCharacterSkill(SkillId skillId)
{
	// The factory is told even if the player doesn't have the skill; the game is saved just when
	// the list has really changed.
	_skillFactory.Remove(skillId);
	if (Take(_storage.Get().SkillSet->Skills, skillId) > 0)
		_storage.Save();
}

void CheatService::UnlockAllCharacterSkills(CharacterId characterId)
{
	// The skills are gathered first and handed over in one call, not applied one by one.
	Contents skills;
	for (const SkillId& skillId : _heroSkills.GetAllSkills(characterId))
		skills.push_back(std::make_shared<SkillContent>(skillId, 1));
	_contents.ApplyContent(skills);
}

std::vector<SkillId> CheatService::LockAllCharacterSkills()
{
	std::vector<SkillId> taken = TakeSkills(_heroService.GetSelected()->Id());
	_storage.Save();
	return taken;
}

void CheatService::UnlockCharacterSkin(CharacterSkinId characterSkinId)
{
	_contents.TryApplyContent(std::make_shared<CharacterSkinContent>(characterSkinId));
}

void CheatService::LockCharacterSkin(CharacterSkinId characterSkinId)
{
	std::shared_ptr<Character> hero = _heroService.GetSelected();
	CharacterSkinId defaultSkin = _heroes.GetDefaultSkin(hero->Id());
	// The default skin is what the hero falls back to below, so it can't be locked.
	if (characterSkinId == defaultSkin)
		return;
	// Checked before anything is taken, so a throw leaves the skins as they were.
	CheckIsOwned(_storage.Get(), hero->Id());
	if (Take(_storage.Get().SkinSet->Skins, characterSkinId) == 0)
		return;
	// The skin has just left the list, so the hero mustn't go on wearing it.
	if (hero->CurrentSkin() == characterSkinId)
		hero->SelectSkin(defaultSkin);
	_storage.Save();
}

void CheatService::UnlockAllCharacterSkins()
{
	Contents skins;
	for (const CharacterSkinConfig& skin : Records(_heroes.GetAllSkins(_heroService.GetSelected()->Id())))
		skins.push_back(std::make_shared<CharacterSkinContent>(skin.Id));
	_contents.ApplyContent(skins);
}

void CheatService::LockAllCharacterSkins()
{
	std::shared_ptr<Character> hero = _heroService.GetSelected();
	CheckIsOwned(_storage.Get(), hero->Id());
	// This makes no exception for the default skin, which is why it is added again below, before
	// the hero puts it on.
	TakeSkins(hero->Id());
	CharacterSkinId defaultSkin = _heroes.GetDefaultSkin(hero->Id());
	_skinSet.Get().AddSkin(defaultSkin);
	hero->SelectSkin(defaultSkin);
	_storage.Save();
}

void CheatService::LockCharacter(CharacterId characterId)
{
	CharacterId selected = _heroService.GetSelected()->Id();
	// The hero in use is never locked; the call simply does nothing.
	if (selected == characterId)
		return;
	// Both checks come before the first removal, so a throw leaves the saved game untouched. With
	// A selected and B to be locked, both must be owned, and so A is sure to remain.
	for (const CharacterId& hero : {selected, characterId})
		CheckIsOwned(_storage.Get(), hero);
	TakeSkins(characterId);
	TakeSkills(characterId);
	CharacterSetState& heroes = *_storage.Get().CharacterSet;
	Take(heroes.Characters, characterId);
	Take(heroes.CharacterHealthSet, characterId);
	_storage.Save();
	// Fired last, when the hero is out of the lists and the game is saved, so listeners find the
	// final state.
	_signals.Fire(CharacterUnobtainedSignal{characterId});
}

// Takes the hero's obtained skills out of both the saved list and the factory, and answers their
// ids. It doesn't save; the callers do that once, after their other changes.
std::vector<SkillId> CheatService::TakeSkills(CharacterId characterId)
{
	std::vector<SkillId> taken;
	for (const std::shared_ptr<Skill>& skill : _skills.GetAllObtainedSkills(characterId))
	{
		// A copy of the id, since it is still needed after the entry has left the list.
		SkillId skillId = skill->Id();
		Take(_storage.Get().SkillSet->Skills, skillId);
		_skillFactory.Remove(skillId);
		taken.push_back(skillId);
	}
	return taken;
}

// Leaves the saving to the callers, and takes the default skin like the others if it was obtained.
void CheatService::TakeSkins(CharacterId characterId)
{
	for (const CharacterSkin* skin : _skinSet.Get().GetObtainedSkins(characterId))
		Take(_storage.Get().SkinSet->Skins, skin->Id);
}

} // namespace rooftop
