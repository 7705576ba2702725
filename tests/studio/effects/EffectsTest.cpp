/*
 * Checks pooled effects from their retrieval to their return, and the components that play them.
 * The fixture loads the effects, binds the pools in the run's services and resolves them; Play
 * then retrieves an element by name with a lifetime of its own. An element goes back to its pool
 * when its time is over or when it is returned, and the next retrieval may hand out the same
 * object. Tests therefore compare addresses, and have to mind that an old pointer may already
 * serve a new user.
 */
#include "base/container/Container.h"
#include "engine/assets/Assets.h"
#include "engine/frame/FrameLoop.h"
#include "engine/scene/Scenes.h"
#include "studio/effects/EffectInstancer.h"
#include "studio/effects/EffectInvoker.h"
#include "studio/effects/EffectPreset.h"
#include "studio/effects/FlickerEffect.h"
#include "studio/effects/SkinnedPreset.h"
#include "studio/effects/UnscaledRotator.h"
#include "tests/studio/RunsFixture.h"

using testing::ElementsAre;

namespace rooftop {

class EffectsTest : public RunsFixture
{
protected:
	EffectsTest()
	{
		Assets::Current().Load("content/effects");
		// Bound as a single object, so that the invoker and instancer, which get the same
		// services, share the pools with the tests.
		Run->Services().Bind<EffectsPoolsManger>().Single();
		Effects = &Run->Services().Resolve<EffectsPoolsManger>();
	}

	EffectPoolableElement* Play(const char* effect, float lifetime, bool useRealTime = false)
	{
		// Runs before the element starts: its listeners already have the new lifetime as their
		// duration when Play returns. The result is null if no such effect exists.
		auto prepare = [&](EffectPoolableElement& element) {
			element.Lifetime = lifetime;
			element.UseRealTime = useRealTime;
		};
		return Effects->RetrieveElement<EffectPoolableElement>(EffectSelector(effect), prepare);
	}

	// Belongs to the services and is only borrowed here.
	EffectsPoolsManger* Effects;
};

TEST_F(EffectsTest, GoBackWhenTheirTimeIsOver)
{
	// At half speed, 2 seconds of game time take 4 real ones. After 2.2 seconds the real-time
	// effect is over but the slow one has used 1.1; after 4.2 it has used 2.1.
	FrameLoop::Current().Time().SetTimeScale(0.5f);
	const EffectPoolableElement& real = *Play("ChangeHero", 2, true);
	const EffectPoolableElement& slow = *Play("SuitcaseExplosion", 2);
	// A negative lifetime means that it stays until somebody returns it.
	const EffectPoolableElement& endless = *Play("hitEffect", -1);
	EXPECT_TRUE(slow.LifeTimeListeners[1]->IsPlaying());
	EXPECT_EQ(slow.LifeTimeListeners[1]->Duration, 2);
	Pass(2.2);
	EXPECT_FALSE(real.Object().IsActive());
	EXPECT_TRUE(slow.Object().IsActive());
	Pass(2);
	EXPECT_FALSE(slow.Object().IsActive());
	Pass(100);
	EXPECT_TRUE(endless.Object().IsActive());
	EXPECT_FALSE(Play("Unknown", 1));
}

TEST_F(EffectsTest, OneThatIsReturnedEarlyKeepsItsNextTimeWhole)
{
	EffectPoolableElement* effect = Play("ChangeHero", 1);
	Pass(0.8);
	effect->ReturnElement();
	EXPECT_EQ(Play("ChangeHero", 1), effect);
	// 0.8 + 0.8 is more than the lifetime of 1, so a clock left over from the first use would have
	// ended the second by now.
	Pass(0.8);
	EXPECT_TRUE(effect->Object().IsActive());
}

TEST_F(EffectsTest, WhatOneUserSetsIsNotLeftToTheNext)
{
	EffectPoolableElement* effect = Play("ChangeHero", -1);
	effect->ReturnElement();
	// Retrieved without preparation, so the lifetime of -1 and the game time set by Play must have
	// given way to the effect's own values.
	EXPECT_EQ(Effects->RetrieveElement<EffectPoolableElement>(EffectSelector("ChangeHero")), effect);
	EXPECT_TRUE(effect->UseRealTime);
	Pass(2);
	EXPECT_FALSE(effect->Object().IsActive());
}

TEST_F(EffectsTest, OneWhoseUserIsSwitchedOffGoesBackTheSame)
{
	SceneObject& hero = Scenes::Current().Create("Hero");
	EffectPoolableElement* effect = Play("ChangeHero", 1);
	hero.SetPosition({1, 2, 3});
	// KeepLocal lets the effect move along to the hero's place at (1, 2, 3).
	effect->Object().SetParent(&hero, Placing::KeepLocal);
	// The effect is now inactive through its parent, yet its time must run out and bring it back
	// to the pool.
	hero.SetActive(false);
	Pass(1.2);
	EXPECT_EQ(effect->Object().Parent()->Name(), "Pool.ChangeHero");
	EXPECT_EQ(effect->Object().Position(), Vector3(1, 2, 3)) << "it keeps its place";
}

TEST_F(EffectsTest, WhateverMustComeWithEveryEffectIsAddedToNewOnes)
{
	std::vector<std::string> made;
	Subscription listener = Effects->OnCreateElement.Subscribe([&](SceneObject& effect) {
		// The listener is called before the first activation, so whatever it adds is there when
		// the effect starts.
		EXPECT_FALSE(effect.IsActive());
		made.push_back(effect.Name());
	});
	Play("ChangeHero", 1)->ReturnElement();
	Play("ChangeHero", 1);
	// The second Play gets the element that was returned, so nothing new is made.
	EXPECT_THAT(made, ElementsAre("ChangeHero"));
}

TEST_F(EffectsTest, PowerSetsTheSizeOfParticles)
{
	EffectPoolableElement& effect = *Play("ChangeHero", -1);
	auto& size = *effect.Modificators.Add(Owned<EffectElementModificator3dSize>(New));
	// The list holds its entries by their base class, so the cast is needed to reach the ranges.
	auto& threeSizes = static_cast<EffectElementModificator3dSize&>(size);
	threeSizes.ParticleSystem = *effect.Object().Find<ParticleSystem>();
	threeSizes.MinSizeRange = {{1, 1, 1}, {3, 3, 3}};
	threeSizes.MaxSizeRange = {{2, 2, 2}, {6, 4, 2}};
	effect.SetPower(0.5f);
	// Halfway between the ends of each range: 1 and 3 give 2 for the lower size, and (2, 2, 2) and
	// (6, 4, 2) give (4, 3, 2) for the upper.
	EXPECT_EQ(size.ParticleSystem->Size, Between<Vector3>({2, 2, 2}, {4, 3, 2}));
	// Powers above 1 count as 1, so the sizes stop at the ends of their ranges.
	effect.SetPower(7);
	EXPECT_EQ(size.ParticleSystem->Size, Between<Vector3>({3, 3, 3}, {6, 4, 2}));
}

TEST_F(EffectsTest, AnInvokerPlacesThemAsTheirPresetSays)
{
	SceneObject& hero = Scenes::Current().Create("Hero");
	hero.Place({1, 0, 0}, Quaternion::FromEuler({0, 90, 0}));
	const EffectInvoker& invoker = hero.Add<EffectInvoker>(&Run->Services());
	auto play = [&](const EffectPreset& preset) -> const SceneObject& {
		invoker.PlayEffect(&preset);
		// The last active element is the one just retrieved.
		return Effects->GetPool<EffectPoolableElement>(preset.Effect).GetActiveElements().back()->Object();
	};
	EffectPreset preset{.Effect = EffectSelector("ChangeHero"), .Lifetime = 1, .Offset = {0, 0, 2}, .Rotation = {0, 90, 0}, .SetScale = true, .Scale = {2, 2, 2}};

	const SceneObject& free = play(preset);
	// A free effect adds the offset along the world's axes: (1, 0, 0) + (0, 0, 2). Its rotation
	// still builds on the hero's, hence the 90 degrees between them.
	EXPECT_EQ(free.Position(), Vector3(1, 0, 2));
	EXPECT_EQ(free.Parent(), nullptr);
	EXPECT_EQ(free.LocalScale(), Vector3(2, 2, 2));
	EXPECT_NEAR(Angle(free.Rotation(), hero.Rotation()), 90, 0.01f);
	// Lets the effect go back, so that the next call gets the same object with its old scale of 2
	// to be undone.
	Pass(1.2);

	preset.SetScale = false;
	preset.AttachToBoneTranslation = true;
	const SceneObject& attached = play(preset);
	EXPECT_EQ(&attached, &free);
	// Turned by 90 degrees, (0, 0, 2) becomes (2, 0, 0), and the hero stands at x = 1.
	EXPECT_EQ(attached.Position(), Vector3(3, 0, 0)) << "the offset turns with the hero";
	EXPECT_EQ(attached.Parent(), &hero);
	EXPECT_EQ(attached.LocalScale(), Vector3::One);

	// Neither a null preset nor an unknown effect may stop the game.
	invoker.PlayEffect(nullptr);
	preset.Effect = EffectSelector("Unknown");
	invoker.PlayEffect(&preset);
}

TEST_F(EffectsTest, SkinsMayHaveEffectsOfTheirOwn)
{
	const auto red = std::make_shared<const EffectPreset>(), blue = std::make_shared<const EffectPreset>();
	const CharacterSkinId night("KorvexNight"), neon("KorvexNeon"), classic("KorvexClassic");
	// Night is listed twice, and its first entry counts. Neon has an entry without a preset, so it
	// gets the common one, just like a skin that isn't listed.
	const SkinnedEffectPreset preset{red, {{night, blue}, {night, red}, {neon, nullptr}}};
	EXPECT_EQ(preset.GetPreset(night), blue);
	EXPECT_EQ(preset.GetPreset(neon), red);
	EXPECT_EQ(preset.GetPreset(classic), red);
}

TEST_F(EffectsTest, AnInstancerKeepsOneWhileItExists)
{
	// Puts a known element into the pool, which the lamp is then expected to pick up.
	EffectPoolableElement* effect = Play("ChangeHero", -1);
	effect->ReturnElement();

	SceneObject& lamp = Scenes::Current().Create("Lamp");
	// Inactive until EffectTag is set, because the effect is fetched on activation.
	lamp.SetActive(false);
	lamp.Add<EffectInstancer>(&Run->Services()).EffectTag = EffectSelector("ChangeHero");
	lamp.SetActive(true);
	EXPECT_EQ(effect->Object().Parent(), &lamp);
	lamp.Destroy();
	Pass(0.2);
	EXPECT_EQ(Play("ChangeHero", 1), effect) << "it isn't destroyed with the lamp";
}

TEST_F(EffectsTest, AnInstancerReturnsOnlyWhatItStillHolds)
{
	SceneObject& lamp = Scenes::Current().Create("Lamp");
	lamp.SetActive(false);
	lamp.Add<EffectInstancer>(&Run->Services()).EffectTag = EffectSelector("ChangeHero");
	lamp.SetActive(true);
	// Long enough for the effect's own time to run out, so the lamp no longer holds it when the
	// next user retrieves one.
	Pass(3);
	EffectPoolableElement* effect = Play("ChangeHero", -1);
	// Returning the effect now would take it away from its new user.
	lamp.Destroy();
	Pass(0.2);
	EXPECT_TRUE(effect->Object().IsActive());
}

TEST_F(EffectsTest, WreckagesFlickerFasterAndFasterAndGo)
{
	SceneObject& wreck = Scenes::Current().Create("Wreck");
	SceneObject& door = Scenes::Current().Create("Door", &wreck);
	auto& flicker = wreck.Add<FlickerEffect>();
	flicker.GFX = {door};
	flicker.DestroyOnFinish = true;
	// Empties itself when the wreck is destroyed, which the last check relies on.
	const Ref<SceneObject> left = wreck;

	int changes = 0;
	const auto countChanges = [&](int frames) {
		changes = 0;
		for (int i = 0; i < frames; ++i)
		{
			const bool was = door.IsActive();
			FrameLoop::Current().RunFrame(0.01f);
			changes += door.IsActive() != was;
		}
		return changes;
	};
	// Frames last 0.01 seconds here, so for the first 1.3 seconds the door doesn't flicker. The
	// next two spans are equally long, 0.6 seconds each, which makes their counts comparable.
	EXPECT_EQ(countChanges(130), 0);
	const int atFirst = countChanges(60);
	EXPECT_GT(atFirst, 1);
	EXPECT_GT(countChanges(60), atFirst);
	Pass(1);
	EXPECT_FALSE(left);
}

TEST_F(EffectsTest, WhatSpinsGoesOnWhileTheGameStandsStill)
{
	SceneObject& sign = Scenes::Current().Create("Sign");
	auto& rotator = sign.Add<UnscaledRotator>();
	rotator.direction = Vector3::Up;
	rotator.speed = 0.9f;
	// With game time stopped, only real time can turn the sign.
	FrameLoop::Current().Time().SetTimeScale(0);
	Pass(1);
	// One second at a speed of 0.9 makes a quarter turn, from forward to right, so 0.9 amounts to
	// 90 degrees a second.
	EXPECT_LT(Distance(sign.Forward(), Vector3::Right), 0.001f);
}

} // namespace rooftop
