#pragma once

#include "base/Ref.h"
#include "base/maths/Vector3.h"

namespace rooftop {

class IUnit;
class IUnitBody;
class IWebHandle;

struct WebZipPoint
{
	Vector3 Point;
	Ref<IWebHandle> Handle;
};

// Where the hero's web would stick if he shot it now.
class IWebPositionProvider
{
public:
	virtual ~IWebPositionProvider() = default;

	virtual bool HasZipPoint() const = 0;
	virtual bool IsEnemyZipPoint() const = 0;
	virtual const WebZipPoint& CurrentZipPoint() const = 0; // the last one, if there is none now

	virtual void SearchPointForZipping(const IUnitBody& body) = 0;
	virtual void ClearCurrentZipPoint() = 0;

	// Not every hero gets hold of everything.
	virtual void SetConfigurationForUnit(const IUnit& unit) = 0;
};

// Looks for that place in every frame while it is enabled.
class IWebHandlesScanner
{
public:
	virtual ~IWebHandlesScanner() = default;

	virtual void Enable() = 0;
	virtual void Disable() = 0;
};

} // namespace rooftop
