#pragma once

#include "engine/scene/Component.h"
#include "game/skills/gadgets/ISummonsManager.h"
#include "game/skills/gadgets/SummonShots.h"
#include "game/units/UnitAttribute.h"

#include <limits>

namespace rooftop {

class Collider;
class EffectInvoker;
class IAssetDatabase;
class IPlayerProvider;
struct EffectPreset;

struct StunTurretModel final : SummonModel
{
	float Lifetime = 10;         // seconds
	float RotationSpeed = 100;   // degrees a second
	float ShotRange = 10;        // metres, for shots and for the detonation
	float ShotDelay = 1.2f;
	float MaxShotAngleError = 10; // degrees
	int BreakPriority = 0;
	bool IsDetonationEnabled = false;

	// Spares whoever has an attribute of the first set; if that leaves nobody, of the next set. Without sets it never shoots.
	List<List<UnitAttribute>> NonShootableAttributesSet;

	GameObjectAssetId RangeSphereId;
	float SphereAppearanceTime = 0.5f; // the turret shoots only while its sphere has its full size
	float SphereDisappearanceTime = 0.5f;
	std::string SpawnEffect;
	std::shared_ptr<const EffectPreset> DetonationEffect;
	StunTurretShotData ShotWeb;
	DamageObject DetonationDamage;

	void Check() const;

	DESCRIBED(StunTurretModel)
};

// Stands in the street and shoots at the nearest enemy, out of its two cannons in turn. It works for whoever the player is.
class StunTurret final : public Component, public IInitializableSummon<StunTurretModel>
{
public:
	Ref<SceneObject> TurretHead, LeftCannon, RightCannon;
	Ref<rooftop::EffectInvoker> EffectInvoker;
	Ref<Collider> TurretCollider;

	void Construct(const IPlayerProvider& players, const IAssetDatabase& assets, EffectsPoolsManger& effects);

	void Initialize(std::shared_ptr<const StunTurretModel> model) override;
	bool IsNeedDestroy() const override { return _time >= _model->Lifetime; }
	void Tick(float deltaTime) override;
	void Disarm() override { _isArmed = false; }
	void Destroy() override;

	DESCRIBED(StunTurret)

private:
	void ShowRange();
	void HideRange();
	IUnit* FindTarget(const IUnit& player) const;
	IUnit* FindNearest(const IUnit& player, std::span<const UnitAttribute> spared) const;
	bool TurnTo(const Vector3& point, float deltaTime);
	void Shoot(IUnit& player, const IUnit& target);
	void Detonate();

	const IPlayerProvider* _players = nullptr;
	const IAssetDatabase* _assets = nullptr;
	EffectsPoolsManger* _effects = nullptr;

	std::shared_ptr<const StunTurretModel> _model;
	Ref<SceneObject> _rangeSphere;
	float _time = 0;
	float _lastShotTime = std::numeric_limits<float>::lowest();
	int _shotCount = 0;
	bool _isActive = false;
	bool _isDestroying = false;
	bool _isArmed = true;
};

} // namespace rooftop
