#pragma once

#include "base/Ref.h"
#include "base/maths/Vector2.h"
#include "base/maths/Vector3.h"

#include <optional>

namespace rooftop {

class IUnit;
class IUnitBody;
class IWebHandle;

struct WebZipPoint
{
	Vector3 Point;
	Ref<IWebHandle> Handle;
};

enum class WebSwingHand
{
	Left = 0,
	Right = 1,
};

struct WebSwingPoint
{
	Vector3 Position;
	WebSwingHand Hand = WebSwingHand::Left; // the hand that shoots the web there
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

	// For the next swing: ahead of him and above. Another hand than the preferred one may have the better place. The stick,
	// as it stands on the screen, may lead him aside.
	virtual std::optional<WebSwingPoint> GetPointForSwinging(
		const IUnitBody& body, WebSwingHand preferredHand, Vector2 stick) = 0;

	// From now on looks for what this unit's webs stick to: not every hero gets hold of everything.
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
