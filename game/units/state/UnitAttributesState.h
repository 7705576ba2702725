/*
 * Declares the attribute set of a unit, which holds each attribute at most once and tells its
 * listeners after a change. Callers use the Try methods and Reset, while the private ones split
 * the work into editing the list, deriving attributes and telling.
 */
#pragma once

#include "game/units/IUnitAttributesState.h"
#include "game/units/UnitAttribute.h"

#include <string>
#include <vector>

namespace rooftop {

struct CalculatedUnitAttributeCondition;

class UnitAttributesState final : public IUnitAttributesState
{
public:
	// The conditions are authored and outlive it.
	explicit UnitAttributesState(std::span<const CalculatedUnitAttributeCondition> calculated);

	const Event<>& OnAttributesChanged() const override { return _changed; }
	// This is a view of the list itself, so a later change can leave it pointing at old memory.
	// Copy it to keep it.
	std::span<const UnitAttribute> Attributes() const override { return _held; }
	bool Has(UnitAttribute attribute) const override;
	bool HasAny(std::span<const UnitAttribute> attributes) const override;
	void TryApply(UnitAttribute attribute) override;
	void TryApply(std::span<const UnitAttribute> attributes) override;
	void TryRemove(UnitAttribute attribute) override;
	void TryRemove(std::span<const UnitAttribute> attributes) override;
	void Reset() override;

	std::string ToString() const; // "|Dying|Dead|"

private:
	// Apply and Remove tell nobody and return whether the list changed.
	bool Apply(UnitAttribute attribute);
	bool Remove(UnitAttribute attribute);
	bool IsAskedFor(std::span<const UnitAttribute> attributes) const;
	void Tell(std::span<const UnitAttribute> changed);
	// Repeats RecalculateOnce until nothing that a condition asks for changes.
	void Recalculate();
	bool RecalculateOnce();

	std::vector<UnitAttribute> _held; // a handful, so a walk over them is the quickest search
	std::span<const CalculatedUnitAttributeCondition> _calculated;
	Event<> _changed;
};

} // namespace rooftop
