/*
 * Checks the hit itself, without a fight: that a copy shares no lists or reactions with what was
 * authored, where its collider lies, and which effect it shows. The effect depends on the skin of
 * the inflictor, which is found through his animator.
 */
#include "game/combat/DamageObject.h"

#include "base/Context.h"
#include "game/combat/UnitReactionData.h"
#include "game/units/EmptyUnitAnimator.h"
#include "studio/effects/EffectPreset.h"
#include "tests/game/PartialUnit.h"

using namespace rooftop;

namespace {

// Has one field that a copy keeps and one that WhenCopied() resets, as a reaction does with what
// belongs to a single blow.
struct FallData : UnitReactionData
{
	int Height = 3;
	bool HasTarget = true;
	void WhenCopied() override { HasTarget = false; }
	DESCRIBED(FallData)
};

} // namespace

DESCRIBE_DERIVED(FallData, UnitReactionData, Height, HasTarget)

TEST(DamageObject, EachBlowSendsACopyOfItsOwn)
{
	Context fresh;
	PartialUnit hero;
	DamageObject authored;
	authored.Damage = 10;
	authored.Attributes.Add(DamageAttribute::KnockDown);
	// Empty entries are left out of the copy, so the fall is at 1 here and at 0 in what is sent.
	authored.Reactions.Add(nullptr);
	authored.Reactions.Add(Make<FallData>());
	authored.Inflictor = hero;

	std::shared_ptr<DamageObject> sent = authored.Copy();
	sent->Attributes.Add(DamageAttribute::Ranged);
	ASSERT_EQ(sent->Reactions.Count(), 1);
	auto& fall = dynamic_cast<FallData&>(*sent->Reactions[0]);
	EXPECT_EQ(fall.Height, 3);
	EXPECT_FALSE(fall.HasTarget);
	fall.Height = 5;

	EXPECT_TRUE(sent->Has(DamageAttribute::KnockDown));
	EXPECT_EQ(sent->Inflictor.Get(), &hero);
	EXPECT_FALSE(authored.Has(DamageAttribute::Ranged));
	EXPECT_EQ(dynamic_cast<FallData&>(*authored.Reactions[1]).Height, 3);
}

TEST(DamageObject, ReachesWhereItsColliderLies)
{
	DamageCollider reach{.Size = 2, .ForwardOffset = 1, .HeightOffset = 0.5f};
	// The scale 2 doubles both offsets: 1 forward becomes 2, and 0.5 up becomes 1.
	EXPECT_EQ(reach.GetPosition({}, 2, Vector3::Forward), Vector3(0, 1, 2));
	// Size 2 times scale 1.5 is 3 on each side.
	EXPECT_EQ(reach.GetSize(1.5f), Vector3(3, 3, 3));
	reach.Collider = {1, 2, 3};
	EXPECT_EQ(reach.GetSize(1.5f), Vector3(1, 2, 3)) << "a box doesn't grow";
}

TEST(DamageObject, ShowsTheEffectOfWhoeverStrikes)
{
	Context fresh;
	EmptyUnitAnimator skin;
	skin.SelectSkin(-1, false, CharacterSkinId("KorvexGold"));
	PartialUnit hero;
	hero.AnimatorPart = &skin;

	auto golden = std::make_shared<EffectPreset>();
	golden->Effect = PoolableElementId("goldenHit");
	auto effects = std::make_shared<SkinnedEffectPreset>();
	effects->PresetsBySkin.Add({CharacterSkinId("KorvexGold"), golden});

	DamageObject hit;
	EXPECT_EQ(hit.GetHitEffect(), PoolableElementId("hitEffect"));
	hit.Effects.SkinnedEffectPreset = effects;
	// Without an inflictor there is no skin to look up, so it stays with the usual effect.
	EXPECT_EQ(hit.GetHitEffect(), PoolableElementId("hitEffect")) << "nobody strikes";
	hit.Inflictor = hero;
	EXPECT_EQ(hit.GetHitEffect(), PoolableElementId("goldenHit"));
}
