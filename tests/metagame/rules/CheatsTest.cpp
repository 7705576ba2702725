/*
 * Checks the cheats that take skills, skins and heroes back from a player, and what the rest of
 * the game sees afterwards. Each test first gives something through a cheat or a content, then
 * locks it and looks at the shops, the heroes and the saved state. Told returns the saves and
 * signals since its last call, so calling it without using the result clears the record before the
 * step that matters.
 */
#include "base/Errors.h"
#include "base/records/Json.h"
#include "metagame/contents/CharacterContent.h"
#include "metagame/contents/TemporaryCharacterContent.h"
#include "metagame/rules/heroes/Character.h"
#include "metagame/rules/skins/CharacterSkinSet.h"
#include "metagame/state/CharacterSetState.h"
#include "metagame/state/CharacterSkinSetState.h"
#include "metagame/state/SkillSetState.h"
#include "tests/ErrorOf.h"
#include "tests/metagame/rules/TestMetagame.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

const SkillId korvexCombo("KorvexCombo"), korvexStrike("KorvexWebStrike"), korvexAirCombo("KorvexAirCombo");
const CharacterSkinId defaultSkin("KorvexDefault");

struct Testers : testing::Test, TestMetagame
{
	Testers()
	{
		StartNewGame();
		// Drops what starting the game reported, so that tests see only their own effects.
		Told();
	}
};

} // namespace

TEST_F(Testers, TakeSkills)
{
	Cheats.UnlockCharacterSkill(korvexStrike);
	EXPECT_TRUE(SkillShop.CanObtain(korvexAirCombo, true));
	Told();
	Cheats.LockCharacterSkill(korvexStrike);
	// The skill is already gone, so the second call changes nothing. The single "Save" expected
	// below belongs to the first.
	Cheats.LockCharacterSkill(korvexStrike);
	EXPECT_THAT(Told(), ElementsAre("Save"));
	EXPECT_FALSE(SkillShop.IsObtained(korvexStrike));
	EXPECT_FALSE(SkillShop.CanObtain(korvexAirCombo, true));

	Cheats.UnlockAllCharacterSkills(CharacterId::Korvex);
	EXPECT_EQ(Cheats.LockAllCharacterSkills().size(), 7u);
	EXPECT_TRUE(State().SkillSet->Skills.IsEmpty());
	// Locking everything takes even the combo, and the next lines show that the web strike can be
	// obtained once the combo is back.
	EXPECT_FALSE(SkillShop.IsObtained(korvexCombo));
	Cheats.UnlockCharacterSkill(korvexCombo);
	EXPECT_TRUE(SkillShop.CanObtain(korvexStrike, true));
}

TEST_F(Testers, TakeSkins)
{
	Cheats.UnlockAllCharacterSkins();
	EXPECT_EQ(Skins.Get().GetObtainedSkins(CharacterId::Korvex).size(), 4u);
	SkinShop.SelectSkin(night);
	// The default skin can't be taken, and no error is raised for trying.
	Cheats.LockCharacterSkin(defaultSkin);
	EXPECT_TRUE(Skins.Get().HasSkin(defaultSkin));
	// The skin being worn is taken, so the hero must fall back to the default one and not keep a
	// skin the player no longer has.
	Cheats.LockCharacterSkin(night);
	EXPECT_FALSE(Skins.Get().HasSkin(night));
	EXPECT_EQ(Heroes.GetSelected()->CurrentSkin(), defaultSkin);

	Cheats.UnlockCharacterSkin(night);
	SkinShop.SelectSkin(night);
	Cheats.LockAllCharacterSkins();
	EXPECT_EQ(State().SkinSet->Skins.Count(), 1);
	EXPECT_EQ(Heroes.GetSelected()->CurrentSkin(), defaultSkin);
}

TEST_F(Testers, TakeHeroes)
{
	Give(CharacterContent(CharacterId::Varu, 1));
	Told();
	Cheats.LockCharacter(CharacterId::Korvex); // is played
	EXPECT_THAT(Told(), IsEmpty());
	Cheats.LockCharacter(CharacterId::Varu);
	// The save comes before the signal, so listeners hear of the loss once it has been stored.
	EXPECT_THAT(Told(), ElementsAre("Save", "CharacterUnobtainedSignal"));
	EXPECT_FALSE(Heroes.CanSelect(CharacterId::Varu));
	// The counts of 1 are what remains for Korvex: health, skins and skills of Varu went with him.
	EXPECT_EQ(State().CharacterSet->CharacterHealthSet.Count(), 1);
	EXPECT_EQ(State().SkinSet->Skins.Count(), 1);
	EXPECT_EQ(State().SkillSet->Skills.Count(), 1);
	// Unlike a skill, a hero who is already gone can't be locked again without an error.
	EXPECT_EQ(ErrorOf([&] { Cheats.LockCharacter(CharacterId::Varu); }),
		"Can't find CharacterState with id Varu");
}

TEST_F(Testers, TakeNothingWhileALentHeroPlays)
{
	Give(TemporaryCharacterContent(CharacterId::Varu, 1));
	Heroes.Select(CharacterId::Varu);
	// The whole state is kept as text, so a change in any saved field would show up in the
	// comparison at the end.
	const std::string before = WriteDocument(State());
	// A lent hero who is selected has no CharacterState, and each of these cheats fails on looking
	// him up. The state is compared once after all three, so none of them may have changed it
	// before failing.
	for (auto take : std::initializer_list<std::function<void()>>{
			[&] { Cheats.LockCharacter(CharacterId::Korvex); }, // the only one that stays
			[&] { Cheats.LockCharacterSkin(defaultSkin); },
			[&] { Cheats.LockAllCharacterSkins(); }})
		EXPECT_EQ(ErrorOf(take), "Can't find CharacterState with id Varu");
	EXPECT_EQ(WriteDocument(State()), before);
}
