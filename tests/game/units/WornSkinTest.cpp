/*
 * Puts real units into the street of UnitWorld and checks what their skins show and how they
 * sound. A test changes an attribute or moves the unit, lets some time pass where animation has to
 * catch up, and then asks the skin, its renderers, the shadow, the effect pools or a listening
 * sound manager. The steps of a test build on each other: an attribute stays until the test takes
 * it off, and waiting times add up.
 */
#include "base/ids/CharacterSkinId.h"
#include "engine/animation/Animator.h"
#include "engine/assets/Assets.h"
#include "engine/rendering/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "game/audio/GlobalAudioPlayer.h"
#include "game/audio/ISoundsManager.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/RestoreHealthMethod.h"
#include "game/units/SimpleBlobShadow.h"
#include "game/units/Skin.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitSkin.h"
#include "game/units/player/PlayerController.h"
#include "studio/pools/PoolsManager.h"
#include "studio/pools/ProgressivePoolObject.h"
#include "tests/game/units/UnitWorld.h"

using namespace rooftop;
using testing::AllOf;
using testing::AnyOf;
using testing::Contains;
using testing::Each;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::Not;
using testing::StartsWith;

namespace {

// Takes the place of the game's sound manager and notes the keys it is asked to play, in their
// order. Playing at a place goes through the plain Play, so such a sound is noted once and its
// place is dropped.
struct FootstepsHeard : Referable, ISoundsManager
{
	std::vector<std::string> Heard;

	bool Enabled() const override { return true; }
	void SetEnabled(bool) override {}
	void Mute() override {}
	void UnMute() override {}
	void Play(const SoundKey& key) override { Heard.emplace_back(key.View()); }
	void Play(const SoundKey& key, const Vector3&) override { Play(key); }
	void StopAll() override {}
};

// Skins as units wear them.
struct WornSkinTest : UnitWorld
{
	// Must stand before Attributes, which is taken from this unit while the fixture is built.
	IUnit& Hero = SpawnHero("Korvex");
	IUnitAttributesState& Attributes = Hero.State().Attributes();

	// Reads the clip from the Animator itself, so the tests see what really plays and not what the
	// unit was told to do.
	std::string ClipOf(const IUnit& unit)
	{
		return unit.Skin().Transform()->Find<Animator>()->State().Clip->Name;
	}
};

} // namespace

TEST_F(WornSkinTest, FollowsWhatItsUnitDoes)
{
	Pass(0.1f);
	EXPECT_EQ(ClipOf(Hero), "Stand");
	Attributes.TryApply(UnitAttribute::ForceInBattle);
	Pass(0.1f);
	EXPECT_EQ(ClipOf(Hero), "RaiseFists");
	// The film begins before the fight ends, and no time passes in between. Otherwise he could
	// lower his fists before the film has him.
	Attributes.TryApply(UnitAttribute::CinematicPlaying);
	Attributes.TryRemove(UnitAttribute::ForceInBattle);
	Pass(0.1f);
	EXPECT_EQ(ClipOf(Hero), "RaiseFists") << "a film has him now";

	IUnit& thug = SpawnEnemy("Thug", {0, 0, 5}); // heroes squat in their own way
	thug.State().Attributes().TryApply(UnitAttribute::Crouch);
	Pass(0.1f);
	EXPECT_EQ(ClipOf(thug), "Crouch");
}

TEST_F(WornSkinTest, RunsFallsAndLandsWithIt)
{
	Run(Hero, {0, 1}, 0.5f);
	EXPECT_EQ(ClipOf(Hero), "Run");
	Pass(0.5f);
	EXPECT_EQ(ClipOf(Hero), "Stand");

	// Run took the steering away from the player's controller, so it is switched on again before
	// he falls.
	Hero.Body().Transform().Find<PlayerController>()->SetEnabled(true);
	Hero.Body().ForceMoveTo(Hero.Body().Position() + Vector3::Up * 8);
	std::vector<std::string> clips;
	// 150 frames are 2.5 seconds. Looking after each frame and noting a clip when it differs from
	// the last gives their order, however short one of them is.
	for (int frame = 0; frame < 150; ++frame)
	{
		Pass(1.0f / 60);
		if (clips.empty() || clips.back() != ClipOf(Hero))
			clips.push_back(ClipOf(Hero));
	}
	EXPECT_THAT(clips, ElementsAre(StartsWith("Fall"), StartsWith("Land"), "Crouch")) << "from so high up";
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(WornSkinTest, IsHiddenWithItsUnit)
{
	// Taken while he can be seen, so that the same renderer is asked after hiding and after
	// showing him. No time passes in this test: the change must work at once.
	const auto renderers = Hero.Skin().ActiveRenderers();
	ASSERT_FALSE(renderers.empty());
	Attributes.TryApply(UnitAttribute::Invisible);
	EXPECT_TRUE(Hero.Skin().Invisible().Value());
	EXPECT_FALSE(renderers[0]->IsEnabled());
	Attributes.TryRemove(UnitAttribute::Invisible);
	EXPECT_TRUE(renderers[0]->IsEnabled());
}

TEST_F(WornSkinTest, CastsAShadowOnTheGround)
{
	Pass(0.1f);
	const SceneObject& shadow = Hero.Shadow()->Object();
	const auto& spot = *shadow.Find<Renderer>();
	// The cast goes from the interface across to the component, and throws if the unit were none.
	const Vector3 feet = dynamic_cast<Component&>(Hero).Object().Position();
	EXPECT_TRUE(spot.IsEnabled());
	EXPECT_NEAR(Distance(shadow.Position(), feet), Hero.Shadow()->Offset, 0.05f);
	Attributes.TryApply(UnitAttribute::InAir);
	EXPECT_FALSE(spot.IsEnabled());
	Attributes.TryRemove(UnitAttribute::InAir);
	EXPECT_TRUE(spot.IsEnabled());
}

TEST_F(WornSkinTest, DoesSomethingSpecialWhileNothingHappens)
{
	Pass(1.9f);
	EXPECT_EQ(ClipOf(Hero), "Stand");
	// If this attribute started the wait anew, the next 0.5 seconds would be too short for a
	// special clip, just as the 1.9 before were.
	Attributes.TryApply(UnitAttribute::IgnoreFallDamage); // which nobody sees
	Pass(0.5f);
	const std::string first = ClipOf(Hero);
	EXPECT_THAT(first, AnyOf("Stretch", "LookAround"));
	Pass(3.5f);
	EXPECT_EQ(ClipOf(Hero), "Stand");
	Pass(1.5f);
	EXPECT_THAT(ClipOf(Hero), AnyOf("Stretch", "LookAround"));
	EXPECT_NE(ClipOf(Hero), first) << "they take turns";

	Hero.Animator().HandleAction();
	Pass(0.1f);
	EXPECT_EQ(ClipOf(Hero), "Stand") << "something happened";
	Attributes.TryApply(UnitAttribute::UsingSkill);
	// Longer than the wait for a special clip, so it is the skill that holds it back. Once the
	// skill is over, 2.5 seconds are enough.
	Pass(3);
	EXPECT_EQ(ClipOf(Hero), "Stand");
	Attributes.TryRemove(UnitAttribute::UsingSkill);
	Pass(2.5f);
	EXPECT_NE(ClipOf(Hero), "Stand") << "he waits for the next time";
}

TEST_F(WornSkinTest, OnlyThePlayersStepsSoundLikeHis)
{
	FootstepsHeard street;
	GlobalAudioPlayer::SetManager(street);
	IUnit& thug = SpawnEnemy("Thug", {0, 0, 5});
	Run(thug, {0, 1}, 1);
	EXPECT_THAT(street.Heard, AllOf(Not(IsEmpty()), Each("step")));
	// Lets the thug come to rest before the list is cleared, so that no late step of his gets
	// among those of the hero.
	Pass(0.5f);
	street.Heard.clear();
	Run(Hero, {0, 1}, 1);
	EXPECT_THAT(street.Heard, AllOf(Not(IsEmpty()), Each("playerStep")));
	Attributes.TryApply(UnitAttribute::CinematicPlaying);
	Pass(0.1f);
	Hero.Animator().SetMovementSpeed(1); // a cutscene moves him
	Pass(1);
	// The list still holds the player's steps from the run above, so it is enough that a plain
	// step is among them.
	EXPECT_THAT(street.Heard, Contains("step"));
}

TEST_F(WornSkinTest, ShowsWhatHappensToItsUnit)
{
	// Tells where the effects of this id are that their pool has given out at the moment. An
	// effect that has ended is no longer among them.
	const auto placesOf = [](const char* effect) {
		std::vector<Vector3> places;
		const PoolableElementId id(effect);
		for (const PoolableElement* shown : PoolsManager::Instance()->GetPool<ProgressivePoolObject>(id).GetActiveElements())
			places.push_back(shown->Object().Position());
		return places;
	};
	// No time passes until the places are compared, so the animation can't move the bone away from
	// this position.
	const Vector3 chest = Hero.Skin().GetBone(HumanBone::UpperChest)->Position();
	Hero.Skin().ShowDustEffectLand();
	Hero.Skin().ShowRestoreHealthEffect(RestoreHealthMethod::PickUp);
	Hero.Skin().ShowRestoreHealthEffect(RestoreHealthMethod::Vampirism);
	EXPECT_THAT(placesOf("dustLandEffect"), ElementsAre(Hero.Skin().FootPosition()));
	EXPECT_THAT(placesOf("healthEffect"), ElementsAre(chest));
	EXPECT_THAT(placesOf("vampirismEffect"), ElementsAre(chest));
	Pass(1.5f);
	EXPECT_THAT(placesOf("healthEffect"), IsEmpty()) << "it goes by itself";
}

TEST_F(WornSkinTest, IsReplacedByAnother)
{
	// This Ref turns false when its object is destroyed, which tells a skin that is gone from one
	// that is merely hidden.
	const Ref<SceneObject> old = *Hero.Skin().Transform();
	// Applied before the change, so the new skin has to take over a state that began with the old
	// one.
	Attributes.TryApply(UnitAttribute::Invisible);
	Hero.SetSkin(*Assets::Current().Get<Skin>("KorvexNight"), CharacterSkinId("KorvexNight"));
	Pass(0.1f);
	EXPECT_FALSE(old);
	EXPECT_EQ(Hero.Skin().SelectedSkin()->Object().Name(), "Night");
	EXPECT_FALSE(Hero.Skin().SelectedSkin()->IsEnabled()) << "still nobody sees him";
	EXPECT_THAT(Complaints(), IsEmpty());
}
