/*
 * Shields the allies around a bearer. Each tick drops those who left, died or became immune,
 * welcomes newcomers, and counts down their delay until they get the shield. `Welcome` and
 * `TakeShield` are the two ends of an ally's entry: its subscriptions, its line and its shield are
 * all undone in `TakeShield`, which ticks, signals and the skill's end share.
 */
#include "game/skills/passive/ApplyShieldPassiveSkill.h"

#include "base/AssertUtils.h"
#include "base/container/Container.h"
#include "engine/animation/HumanBone.h"
#include "engine/rendering/MeshRenderer.h"
#include "engine/scene/Scenes.h"
#include "game/combat/ICombatManager.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/passive/AbstractPassiveSkill.h"
#include "game/skills/passive/ShieldPassiveSkill.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/IVisualLinkService.h"
#include "game/units/IsDead.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitSignals.h"
#include "game/units/UnitSkin.h"
#include "game/units/VisualLinkConfig.h"

#include <algorithm>

namespace rooftop {

namespace {

class ApplyShieldPassiveSkill final : public AbstractPassiveSkill
{
public:
	ApplyShieldPassiveSkill(IUnit& unit, const ApplyShieldModel& model, IVisualLinkService& links)
		: AbstractPassiveSkill(unit, model), _model(model), _links(links), _shield(OwnShield()) {}

private:
	struct Ally
	{
		Ref<IUnit> Unit;
		float Delay = 0; // seconds until he gets his shield
		bool IsShielded = false;
		Ref<VisualLinkData> Link;
		std::vector<Subscription> Heard;
	};

	// A key of its own for each bearer, so that several bearers give an ally several shields.
	std::shared_ptr<const ShieldModel> OwnShield() const
	{
		// The template is shared, so the key is changed on a copy: "Shield" becomes "Shield of 42"
		// for a bearer whose instance id is 42.
		auto shield = std::make_shared<ShieldModel>(*_model.ShieldTemplate);
		shield->Key += Format(" of {0}", Unit().Body().Transform().InstanceId());
		return shield;
	}

	void EnableOnUnit() override
	{
		SceneObject& sphere = Scenes::Current().Create("RangeSphere", &Unit().Body().Transform());
		// The scale is the diameter: a Radius of 3 gives 6.
		sphere.SetLocalScale(Vector3::One * (2 * _model.Radius));
		sphere.Add<MeshRenderer>().Materials = {std::make_shared<Material>(*_model.SphereRangeMaterial)};
		_sphere = sphere;
	}

	void DisableOnUnit() override
	{
		// `TakeShield` erases the entry, which is what ends this loop.
		while (!_allies.empty())
			TakeShield(*_allies.back());
		if (_sphere)
			_sphere->Destroy();
	}

	void OnTick(float step) override
	{
		// Ticks also come while the skill is inactive, when nobody may be welcomed.
		if (!IsActive())
			return;
		const auto allies = Unit().CombatManager().Allies();
		// Goes backwards because `TakeShield` erases: only entries that were already checked move
		// up.
		for (std::size_t i = _allies.size(); i-- > 0;)
			if (const Ref<IUnit>& ally = _allies[i]->Unit; !Reaches(ally) || std::ranges::find(allies, ally) == allies.end())
				TakeShield(*_allies[i]);
		for (const Ref<IUnit>& ally : allies)
			if (Reaches(ally) && !IsWelcome(ally))
				Welcome(*ally);
		// Newcomers of this tick are included, so without a delay they get the shield at once.
		for (std::size_t i = 0; i < _allies.size(); ++i)
			GiveShield(*_allies[i], step);
	}

	bool Reaches(const Ref<IUnit>& ally) const
	{
		// Compares squares, which saves the root: with a Radius of 3, an ally 2 metres off gives 4
		// < 9. One at exactly 3 is out.
		return ally && !IsDead(*ally) && !ally->State().Attributes().Has(UnitAttribute::IgnoreShield)
			&& (ally->Body().Position() - Unit().Body().Position()).SquaredLength() < _model.Radius * _model.Radius;
	}

	bool IsWelcome(const Ref<IUnit>& unit) const
	{
		return std::ranges::any_of(_allies, [&](const auto& ally) { return ally->Unit == unit; });
	}

	void Welcome(IUnit& unit)
	{
		// The handlers below keep a reference to the entry. It lives on the heap, so it stays in
		// place when the vector grows or closes a gap.
		Ally& ally = *_allies.emplace_back(std::make_unique<Ally>(Ally{.Unit = unit, .Delay = _model.AddShieldDelay}));
		ally.Heard.push_back(unit.Body().OnUnitDisable().Subscribe([this, &ally] { TakeShield(ally); }));
		ally.Heard.push_back(unit.Events().Subscribe<UnitDeathSignal>([this, &ally] { TakeShield(ally); }));
		ally.Heard.push_back(unit.State().AbsorbHealth().Subscribe([this, &ally](float left) { ShowLink(ally, left > 0); }));
	}

	void GiveShield(Ally& ally, float step) const
	{
		// With a delay of 0.5 and steps of 0.2, the third tick gives the shield. The flag is only
		// set once the delay is over, and then keeps later ticks from adding it again.
		ally.Delay -= step;
		if (ally.Delay <= 0 && !std::exchange(ally.IsShielded, true))
			ally.Unit->CombatManager().PassiveSkills().Add(_shield);
	}

	void TakeShield(const Ally& who)
	{
		// The entry must still be in the list, since the result is used unchecked.
		const auto found = std::ranges::find(_allies, &who, &std::unique_ptr<Ally>::get);
		// Holds the entry until the end of the method, as `who` refers to it and erasing would
		// destroy it.
		const std::unique_ptr<Ally> ally = std::move(*found);
		_allies.erase(found);
		// Comes first, so that removing the shield can't call `ShowLink` for an entry that is
		// going away.
		ally->Heard.clear();
		_links.Despawn(ally->Link);
		if (ally->Unit && ally->IsShielded)
			ally->Unit->CombatManager().PassiveSkills().Remove(*_shield);
	}

	void ShowLink(Ally& ally, bool isShown) const
	{
		if (!isShown)
			return _links.Despawn(std::exchange(ally.Link, nullptr));
		SceneObject* head = Unit().Skin().GetBone(HumanBone::Head);
		SceneObject* chest = ally.Unit->Skin().GetBone(HumanBone::Chest);
		// Keeps one line per ally however often the absorbed health changes, and draws none if a
		// bone is missing.
		if (!ally.Link && head && chest)
			ally.Link = _links.Spawn(*head, *chest, *_model.VisualLinkConfig);
	}

	// Must stay declared before `_shield`, whose initializer reads the model.
	const ApplyShieldModel& _model;
	IVisualLinkService& _links;
	const std::shared_ptr<const ShieldModel> _shield;
	Ref<SceneObject> _sphere;
	std::vector<std::unique_ptr<Ally>> _allies; // those who are near the bearer
};

} // namespace

DESCRIBE_DERIVED(ApplyShieldModel, PassiveSkillModel, SphereRangeMaterial, Radius, ShieldTemplate, VisualLinkConfig,
	AddShieldDelay)

std::shared_ptr<IPassiveSkill> ApplyShieldModel::CreateSkill(IUnit& unit, Container& services) const
{
	// Creating the skill already dereferences the shield template, so the checks come before it.
	AssertUtils::NotNull(SphereRangeMaterial, "SphereRangeMaterial");
	AssertUtils::NotNull(ShieldTemplate, "ShieldTemplate");
	AssertUtils::NotNull(VisualLinkConfig, "VisualLinkConfig");
	return services.Create<ApplyShieldPassiveSkill>(unit, *this);
}

} // namespace rooftop
