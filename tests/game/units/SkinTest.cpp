/*
 * Puts skins of the game on a stand and plays them frame by frame, without a unit around them. The
 * constructor binds the services that a skin needs, and Dress creates the skin through
 * UnitAnimatorFactory. Tests then call the animator in Shown and read the result from the clip
 * that plays, the sounds in Ear, the events in Told or the lines in Logged. Time passes only
 * through Engine.Frames, so the counts of frames are part of what is checked.
 */
#include "base/Log.h"
#include "base/ids/CharacterSkinId.h"
#include "base/ids/PoolableElementId.h"
#include "engine/Engine.h"
#include "engine/animation/Animator.h"
#include "engine/assets/Assets.h"
#include "engine/flow/Flows.h"
#include "engine/flow/Waits.h"
#include "engine/rendering/MeshRenderer.h"
#include "engine/rendering/OutlineHighlight.h"
#include "engine/scene/Scenes.h"
#include "game/audio/GlobalAudioPlayer.h"
#include "game/audio/ISoundsManager.h"
#include "game/camera/MockCameraManager.h"
#include "game/combat/WeaponPreset.h"
#include "game/skills/IWebSpawner.h"
#include "game/units/AnimatorTriggerInfo.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/Skin.h"
#include "game/units/UnitAnimationsStyle.h"
#include "game/units/UnitAnimatorUtility.h"
#include "game/units/UnitPreset.h"
#include "game/units/UnitSkin.h"
#include "game/units/animator/UnitAnimatorPreset.h"
#include "game/units/birth/UnitAnimatorFactory.h"
#include "metagame/config/settings/ISoundsConfiguration.h"
#include "studio/effects/EffectPreset.h"
#include "tests/Allocations.h"
#include "tests/ErrorOf.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

struct Steps : ISoundsConfiguration
{
	// Steps that follow each other faster than this may be dropped, so the clips have to keep a
	// longer beat.
	float MinTimeToPlayNextStepSound() const override { return 0.25f; }
	float MinTimeToPlayNextPlayerTakeDamageSound() const override { return 0; }
	float MinTimeToPlayNextEnemyTakeDamageSound() const override { return 0; }
};

struct NoWebs : IWebSpawner
{
	Ref<IWebRenderer> Spawn() override { return {}; }
	Ref<IWebRenderer> Spawn(const MathWebConfig&) override { return {}; }
	void ClearAll() override {}
};

// What would be heard.
struct Ear : Referable, ISoundsManager
{
	std::vector<std::string> Heard;

	bool Enabled() const override { return true; }
	void SetEnabled(bool) override {}
	void Mute() override {}
	void UnMute() override {}
	void Play(const SoundKey& key) override { Heard.emplace_back(key.View()); }
	// Sounds with a place are noted like those without one, so the tests needn't care which call
	// was used.
	void Play(const SoundKey& key, const Vector3&) override { Play(key); }
	void StopAll() override {}
};

// Skins of the game on a stand, as the screens of the heroes show them: nobody wears them.
struct SkinTest : testing::Test
{
	rooftop::Engine Engine;
	Ear Sounds;
	SceneObject& Stand = Scenes::Current().Create("Stand");
	std::vector<LogLine>& Logged = Log::Current().KeepLines();
	// Null until the first Dress, which therefore has no old skin to remove.
	IUnitAnimator* Shown = nullptr;
	std::vector<std::string> Told; // by its clips
	// Its handler writes into Told. Being declared after it, the subscription is gone before Told
	// is.
	Subscription Listening;

	SkinTest()
	{
		Container& services = Engine.Services();
		services.Bind<EffectsPoolsManger>().Single();
		services.Bind<MockCameraManager>().As<ICameraManager>().Single();
		services.Bind<NoWebs>().As<IWebSpawner>().Single();
		services.Bind<Steps>().As<ISoundsConfiguration>().Single();
		GlobalAudioPlayer::SetManager(Sounds);
		// Dressing comes last, since creating the skin uses the services bound above.
		Dress("KorvexDefault");
	}

	void Dress(std::string_view skin)
	{
		if (Shown)
			Shown->Skin().Transform()->Destroy();
		Shown = &UnitAnimatorFactory(Engine.Services())
			.CreateUnitAnimator(*Assets::Current().Get<Skin>(skin), Stand, CharacterSkinId(skin));
		// Assigning here replaces the subscription to the former skin. Told isn't cleared, so it
		// may still hold that skin's events.
		Listening = Shown->AnimationEvent().Subscribe([this](std::string_view event) { Told.emplace_back(event); });
		Engine.Frames(1);
	}

	std::string Clip()
	{
		const AnimationClip* clip = Shown->Skin().Transform()->Find<Animator>()->State().Clip;
		// The base layer may have no clip, which reads as an empty name.
		return clip ? clip->Name : "";
	}

	std::vector<std::string> HeardIn(float seconds)
	{
		Sounds.Heard.clear();
		// Adding a half rounds to the nearest frame. 2.8 s are 168 frames, and a product slightly
		// below that would otherwise be cut to 167.
		Engine.Frames(static_cast<int>(seconds * 60 + 0.5f));
		return Sounds.Heard;
	}

	std::vector<std::string> ActiveMeshes() const
	{
		std::vector<std::string> names;
		for (const auto* mesh : Shown->Skin().Transform()->FindAllInChildren<SkinnedMeshRenderer>())
			if (mesh->Object().IsActive())
				names.push_back(mesh->Object().Name());
		return names;
	}
};

} // namespace

TEST_F(SkinTest, StandsWalksAndRunsToTheSoundOfItsSteps)
{
	EXPECT_EQ(Clip(), "Stand");
	EXPECT_THAT(HeardIn(2), IsEmpty());
	Shown->SetMovementSpeed(0.5f);
	// Four steps in 2 s are one each 0.5 s. Running gives eight in 2.8 s, or one each 0.35 s,
	// still above the 0.25 s of Steps.
	EXPECT_THAT(HeardIn(2), ElementsAre("step", "step", "step", "step"));
	EXPECT_EQ(Clip(), "Walk");
	Shown->SetMovementSpeed(1);
	Shown->SetAnimatorBool(UnitAnimatorUtility::IsRun, true);
	EXPECT_EQ(HeardIn(2.8f).size(), 8u);
	EXPECT_EQ(Clip(), "Run");
	// So small a speed counts as standing, even with IsRun still on.
	Shown->SetMovementSpeed(0.005f);
	Engine.Frames(1);
	EXPECT_EQ(Clip(), "Stand");
	Shown->SetMovementSpeed(0.01f);
	// The change from 0.005 to 0.01 is too small to be taken over, so the old speed stays.
	EXPECT_FLOAT_EQ(Shown->MovementSpeed(), 0.005f) << "nobody would see it";
}

// At the fewest frames a second that the game should ever have.
TEST_F(SkinTest, WhateverAClipTellsComesBeforeTheGameGoesOn)
{
	Flows game;
	for (const auto& pack : Assets::Current().All<AnimationDurationsPack>())
		for (const AnimationDuration& variant : pack->Durations)
		{
			SCOPED_TRACE(pack->TriggerName + std::to_string(variant.Index));
			Told.clear();
			Shown->SetAnimatorBool(UnitAnimatorUtility::IsGrounded, false);
			const float duration = Shown->SetTrigger(pack->TriggerName, variant.Index);
			std::size_t toldUntilThen = 0;
			// The lambda takes parameters and captures nothing, because the flow outlives this
			// temporary closure and captures would die with it. The references point to the test
			// and to a local declared before the task.
			const Task<> wait = game.Start([](float duration, const SkinTest& test, std::size_t& told) -> Flow<> {
				co_await Seconds(duration);
				told = test.Told.size();
			}(duration, *this, toldUntilThen));
			Engine.Frames(2, 1.0f / 30);
			EXPECT_EQ(Clip(), variant.Clip->Name);
			// With the 2 frames above this makes about 5 s, so a variant has to be shorter than
			// that for its wait to end.
			Engine.Frames(150, 1.0f / 30);
			EXPECT_FALSE(wait.IsPending());
			// The flow noted the count when the duration was over. An event that came later would
			// make Told longer than that.
			EXPECT_EQ(toldUntilThen, Told.size());
			// The pose is put back before the next variant, so each starts on the ground and from
			// idle.
			Shown->SetAnimatorBool(UnitAnimatorUtility::IsGrounded, true);
			Shown->InterruptToIdle();
			Engine.Frames(1);
		}
	EXPECT_THAT(Logged, IsEmpty());
}

TEST_F(SkinTest, ABlowTellsItsHitAndHowLongItLasts)
{
	EXPECT_FLOAT_EQ(Shown->SetTrigger("Combo", 1), 0.5f);
	// 0.5 s in all with 0.3 s after the hit puts the hit at 0.2 s, which is frame 12.
	EXPECT_FLOAT_EQ(Shown->GetDurationAfterHit({"Combo", 1}), 0.3f);
	EXPECT_EQ(Shown->GetAnimationName({"Combo", 1}), "Hook");
	Engine.Frames(12);
	EXPECT_THAT(Told, IsEmpty());
	// Frame 14 is past the hit. With 20 more it is frame 34, or 0.57 s, and the blow of 0.5 s is
	// over.
	Engine.Frames(2);
	EXPECT_THAT(Told, ElementsAre(AnimatorEventsConfig::CheckForHit));
	Engine.Frames(20);
	EXPECT_EQ(Clip(), "Stand");
}

TEST_F(SkinTest, AnotherVariantTakesThePlaceOfOneThatIsNotAuthored)
{
	// An unknown index still plays some variant and returns its length, with a line in the log. An
	// unknown trigger, as below, plays nothing and returns 0.
	EXPECT_GT(Shown->SetTrigger("StandUp", 7), 0);
	Engine.Frames(1);
	EXPECT_EQ(Clip(), "StandUpFromBack") << "never the last one";
	// The test stops here if the line is missing, as reading Logged[0] would then go past the end.
	ASSERT_EQ(Logged.size(), 1u);
	EXPECT_EQ(Logged[0].Message, "[AbstractUnitAnimator] Can't find trigger StandUp with index 7");
	EXPECT_EQ(Shown->SetTrigger("Sing", 2), 0);
	EXPECT_EQ(Logged[1].Message, "Trigger Sing 2 not inited in animator preset");
}

TEST_F(SkinTest, TheDeadStayDownUntilTheyLive)
{
	Shown->Death(true, 1);
	Engine.Frames(1);
	EXPECT_EQ(Clip(), "FallOnFace");
	// Neither a hit, nor speed, nor 1.5 s of time gets the dead up, and clearing the triggers
	// doesn't either.
	Shown->TakeHit(0);
	Shown->SetMovementSpeed(1);
	Engine.Frames(90);
	EXPECT_EQ(Clip(), "FallOnFace");
	Shown->ResetAllTriggers();
	Engine.Frames(30);
	EXPECT_EQ(Clip(), "FallOnFace");
	// The speed goes back to 0 first, or the living would walk instead of stand.
	Shown->SetMovementSpeed(0);
	Shown->Death(false, -1);
	Engine.Frames(1);
	EXPECT_EQ(Clip(), "Stand");
}

TEST_F(SkinTest, HoldsWhatItWasGivenBeforeItWasSeen)
{
	SceneObject& wardrobe = Scenes::Current().Create("Wardrobe");
	// The skin is created under an inactive object, so style and weapon are set before its
	// animator has run a frame.
	wardrobe.SetActive(false);
	IUnitAnimator& thug = UnitAnimatorFactory(Engine.Services())
		.CreateUnitAnimator(*Assets::Current().Get<UnitPreset>("Thug")->Skin, wardrobe, {});
	thug.SetStyles({.Battle = {.Idle = 2}}, true);
	thug.SetWeaponType(WeaponEquipType::TwoHanded, true);
	wardrobe.SetActive(true);
	Engine.Frames(30);
	Animator& animator = *thug.Skin().Transform()->Find<Animator>();
	EXPECT_EQ(animator.State().Clip->Name, "AimBat");
	// Layer 1 holds the weapon's pose, and its state is known by the hash of its name.
	EXPECT_EQ(animator.State(1).NameHash, AnimatorKey("TwoHanded").Hash);

	wardrobe.SetActive(false);
	wardrobe.SetActive(true);
	Engine.Frames(1);
	EXPECT_EQ(animator.State(1).NameHash, AnimatorKey("TwoHanded").Hash) << "also after a rest";
}

TEST_F(SkinTest, EachSkinOfAHeroShowsItsOwnMeshes)
{
	EXPECT_THAT(ActiveMeshes(), ElementsAre("Default", "DefaultLOD1", "DefaultLOD2"));
	Dress("KorvexNeon");
	EXPECT_THAT(ActiveMeshes(), ElementsAre("Neon", "NeonLOD1", "NeonLOD2"));
	EXPECT_EQ(Shown->Skin().SelectedSkin()->Object().Name(), "Neon");
	// Three levels of detail, and together with the two icons they make the five renderers below.
	EXPECT_EQ(Shown->Skin().SelectedSkinMeshes().size(), 3u);
	EXPECT_EQ(Shown->Skin().ActiveRenderers().size(), 5u) << "those that are hidden with it, and two icons of danger";
	EXPECT_EQ(Shown->Skin().CharacterSkinId().View(), "KorvexNeon");
	// No variant stands at index 9, so the old meshes are hidden and nothing takes their place.
	Shown->Skin().SelectSkin(9, false, {});
	EXPECT_THAT(ActiveMeshes(), IsEmpty());
}

TEST_F(SkinTest, PutsEffectsOnItsBones)
{
	Stand.SetPosition({10, 0, 0});
	// With the stand turned by 90 degrees, forward in its own space is {1, 0, 0} in the world.
	// This makes the two kinds of offset differ: {0, 0, 1} stays as it is in the first and turns
	// with the skin in the second.
	Stand.SetRotation(Quaternion::FromAxis(Vector3::Up, 90));
	const SceneObject& hand = *Shown->Skin().GetBone(HumanBone::RightHand);
	EffectPreset glow{.Effect = EffectSelector("hitEffect"), .Lifetime = 1, .Bone = HumanBone::RightHand};

	glow.Offset = {0, 0, 1};
	EXPECT_EQ(Shown->Skin().CreateAndPlayEffect(glow)->Object().Position(), hand.Position() + Vector3(0, 0, 1));
	glow.IsRelativeOffset = true;
	EXPECT_EQ(Shown->Skin().CreateAndPlayEffect(glow)->Object().Position(), hand.Position() + Vector3(1, 0, 0));

	glow.AttachToBoneRotation = true;
	SceneObject& attached = Shown->Skin().CreateAndPlayEffect(glow)->Object();
	EXPECT_EQ(attached.Parent(), &hand);
	// The lifetime of 1 s is 60 frames. Two more let the effect leave the hand.
	Engine.Frames(62);
	EXPECT_NE(attached.Parent(), &hand) << "back in its pool";

	EffectPreset dust{.Effect = EffectSelector("hitEffect"), .Lifetime = 1, .NonHumanoidBone = "Root"};
	EXPECT_EQ(Shown->Skin().CreateAndPlayEffect(dust)->Object().Position(), Vector3(10, 0.04f, 0));
}

TEST_F(SkinTest, LosesNoEffectToABoneThatItLacks)
{
	auto& pool = Engine.Services().Resolve<EffectsPoolsManger>().GetPool<EffectPoolableElement>(EffectSelector("hitEffect"));
	const EffectPreset preset{.Effect = EffectSelector("hitEffect"), .Lifetime = 1, .NonHumanoidBone = "Tail"};
	EXPECT_EQ(ErrorOf([&] { Shown->Skin().CreateAndPlayEffect(preset); }), "Can't find bone Tail for hitEffect effect");
	// The call fails for want of the bone, but no element may stay taken from the pool, since
	// nobody would give it back.
	EXPECT_THAT(pool.GetActiveElements(), IsEmpty());
	// An effect without a pool is no error and gives null, unlike a missing bone.
	EXPECT_EQ(Shown->Skin().CreateAndPlayEffect({.Effect = EffectSelector("rainbow")}), nullptr);
}

TEST_F(SkinTest, IsHighlightedWhileAnyLookIsOn)
{
	const auto& highlight = *Shown->Skin().Transform()->Find<OutlineHighlight>();
	Shown->Skin().Highlight().EnableFresnel(0.8f, 2, {1, 0, 0, 1}, 1);
	Shown->Skin().Highlight().SetOutline(true, 0.5f);
	// A third of a second, so the looks are switched off while they are still changing.
	Engine.Frames(20);
	Shown->Skin().Highlight().SetOutline(false, 0.1f);
	Shown->Skin().Highlight().DisableFresnel(0.25f);
	EXPECT_TRUE(highlight.IsHighlighted) << "the glow fades first";
	// One second is well past the 0.1 s and 0.25 s of switching off. It also gives the earlier,
	// longer change time to show up if it were still running.
	Engine.Frames(60);
	EXPECT_FALSE(highlight.IsHighlighted);
	EXPECT_EQ(highlight.InnerGlow, 0) << "the longer change doesn't come back";
	EXPECT_EQ(highlight.Outline, 0);

	Shown->Skin().Highlight().SetSeeThrough(SeeThroughMode::WhenHidden);
	// Seeing through counts as a look of its own and works without a frame in between.
	EXPECT_TRUE(highlight.IsHighlighted);
	Shown->Skin().Highlight().SetSeeThrough(SeeThroughMode::Never);
	EXPECT_FALSE(highlight.IsHighlighted);
}

TEST_F(SkinTest, FramesNeedNoMemory)
{
	Shown->SetMovementSpeed(1);
	Shown->SetAnimatorBool(UnitAnimatorUtility::IsRun, true);
	// Two seconds of running first, so that whatever is set up on first use is already there when
	// counting starts.
	Engine.Frames(120);
	// Ear is part of the test, so its list gets room beforehand and its growth isn't counted.
	Sounds.Heard.reserve(100);
	// This call only starts a new count, and the one at the end tells what came since.
	CountAllocations();
	for (int i = 0; i < 60; ++i)
	{
		// Each step of 0.02 is a real change of speed, up to 2.18, so the animator can't skip the
		// work as it does for tiny ones.
		Shown->SetMovementSpeed(1 + 0.02f * i);
		Shown->SetMovementDirection({0, 1});
		Engine.Frames(1);
	}
	EXPECT_EQ(CountAllocations(), 0);
}
