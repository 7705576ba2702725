#pragma once

#include "game/city/BaseLootBoxObject.h"

namespace rooftop {

class ILootBoxService;

// A loot box that is thrown out and used again. It can be opened whenever it comes out of its pool, and then goes back at once.
class ThrownLootBox : public BaseLootBoxObject
{
public:
	void Construct(ILootBoxService& boxes) { _boxes = &boxes; }

	void Open(const Vector3& place, const IContent& reward) override;

	void WhenEnabled() override { MakeAvailable(); }
	void WhenDisabled() override;

	DESCRIBED(ThrownLootBox)

protected:
	void ReturnToPool() const;

private:
	ILootBoxService* _boxes = nullptr;
};

} // namespace rooftop
