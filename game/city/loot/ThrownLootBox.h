#pragma once

#include "game/city/BaseLootBoxObject.h"

namespace rooftop {

class ILootBoxService;

// One that is thrown out and used again. Whenever it comes out of its pool it can be opened, and opened it goes back at once.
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
