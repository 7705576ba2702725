/*
 * Keeps one zip point between searches and answers questions about it from memory, without a new
 * search. The point and its enemy flag mean something only while HasZipPoint is true, since losing
 * the point leaves their old values in place.
 */
#pragma once

#include "engine/physics/Physics.h"
#include "game/skills/IWebPositionProvider.h"
#include "game/skills/webs/SwingPointSearch.h"

#include <limits>

namespace rooftop {

class ICameraManager;
class ICarChaseMissionConfiguration;
class WebHandle;
struct UnitWebInteractionConfig;
struct WebInteractionConfig;

class WebPositionProvider final : public IWebPositionProvider
{
public:
	WebPositionProvider(const WebInteractionConfig& config, const ICameraManager& cameras,
		const ICarChaseMissionConfiguration& chases)
		: _config(config), _cameras(cameras), _chases(chases), _swings(config) {}

	bool HasZipPoint() const override { return _hasZipPoint; }
	bool IsEnemyZipPoint() const override { return _isEnemyZipPoint; }
	const WebZipPoint& CurrentZipPoint() const override { return _zipPoint; }

	void SearchPointForZipping(const IUnitBody& body) override;
	// Lowering the flag is enough: the next search then finds no current place to favour.
	void ClearCurrentZipPoint() override { _hasZipPoint = false; }
	std::optional<WebSwingPoint> GetPointForSwinging(
		const IUnitBody& body, WebSwingHand preferredHand, Vector2 stick) override;
	void SetConfigurationForUnit(const IUnit& unit) override;

private:
	struct Candidate
	{
		// Null means that there is no place, and the point doesn't count then.
		WebHandle* Handle = nullptr;
		Vector3 Point;
		// The default is worse than any real find, so the first one beats an empty candidate.
		float Offset = std::numeric_limits<float>::max(); // distance from the hero's aim
	};

	Candidate FollowCurrent(const Ray& aim);
	bool IsLocked(const Candidate& current, const Ray& aim, const IUnitBody& body) const;
	Candidate Choose(
		std::span<const CastHit> hits, const Candidate& current, const Ray& aim, const IUnitBody& body) const;
	Candidate Judge(const CastHit& hit, const Ray& aim, const IUnitBody& body) const;
	bool IsAvailable(const WebHandle& handle, float distance) const;
	bool CanZipTo(const Vector3& point, const IUnitBody& body) const;

	// Held by reference, and `_unitConfig` points into it, so it must outlive the provider and its
	// lists must not change meanwhile.
	const WebInteractionConfig& _config;
	const ICameraManager& _cameras;
	const ICarChaseMissionConfiguration& _chases;
	// Null until a unit is set; then no type of handle is ruled out.
	const UnitWebInteractionConfig* _unitConfig = nullptr;

	bool _hasZipPoint = false;
	// Written only when a search ends with a point.
	bool _isEnemyZipPoint = false;
	WebZipPoint _zipPoint;
	Ref<WebHandle> _handle; // the handle of `_zipPoint`

	SwingPointSearch _swings;
};

} // namespace rooftop
