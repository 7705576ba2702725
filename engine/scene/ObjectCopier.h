#pragma once

#include "base/records/Copy.h"
#include "engine/scene/SceneObject.h"

#include <memory>
#include <vector>

namespace rooftop {

// Copies a scene object with all below it. References inside what is copied lead to the copy, also those in
// records and lists; all others stay. No hook runs and no service is handed out: the copy stands in no scene
// yet.
class ObjectCopier final : ReferenceGuide
{
public:
	static std::unique_ptr<SceneObject> Copy(const SceneObject& original);

	// For a large one, step by step: all objects and components are made at once, then so many at a time get
	// their values.
	explicit ObjectCopier(const SceneObject& original);
	void Fill(std::size_t count);

	std::size_t Count() const { return _components.size(); }
	std::size_t FilledCount() const { return _filledCount; }
	std::unique_ptr<SceneObject> Take() { return std::move(_copy); }

private:
	struct Twins
	{
		const void* Key; // of references to the original
		const Referable* Original;
		const Referable* Copy;
	};

	std::unique_ptr<SceneObject> MakeTwin(const SceneObject& original);
	void Note(const Referable& original, const Referable& copy);
	void Lead(AnyRef& reference, const Description& type) override;

	std::vector<Twins> _referred; // by key
	std::vector<std::pair<const Component*, Component*>> _components;
	std::size_t _filledCount = 0;
	std::unique_ptr<SceneObject> _copy;
};

} // namespace rooftop
