#pragma once

#include "base/Ref.h"
#include "base/records/Describe.h"

namespace rooftop {

class Container;
class IActiveEnemyProvider;
class ICar;
class IMissionCarsRepository;
class IPlayerProvider;
class IUnit;
struct UnitPreset;

// Who takes the place of a proxy. It may be somebody else by the end of the cutscene, or nobody.
class ICutsceneUnitProvider : public Polymorphic, public Referable
{
public:
	virtual void Prepare(Container& services) = 0;
	virtual IUnit* Unit() const = 0;

	DESCRIBED(ICutsceneUnitProvider)
};

class CutscenePlayerUnitProvider final : public ICutsceneUnitProvider
{
public:
	void Prepare(Container& services) override;
	IUnit* Unit() const override;

	DESCRIBED(CutscenePlayerUnitProvider)

private:
	const IPlayerProvider* _players = nullptr;
};

// One of the enemies of a kind.
class CutsceneEnemyUnitProvider final : public ICutsceneUnitProvider
{
public:
	std::shared_ptr<const UnitPreset> Preset;
	int Number = 0; // how many enemies of this kind come before him

	void Prepare(Container& services) override;
	IUnit* Unit() const override;

	DESCRIBED(CutsceneEnemyUnitProvider)

private:
	const IActiveEnemyProvider* _enemies = nullptr;
};

// The car that is chased, or another one of the mission.
class CutsceneCarProvider
{
public:
	int Index = 0; // 0 is the one that is chased

	void Prepare(Container& services);
	ICar* Car() const;

	DESCRIBED(CutsceneCarProvider)

private:
	const IMissionCarsRepository* _cars = nullptr;
};

} // namespace rooftop
