#pragma once

#include <utility>
#include <vector>

namespace rooftop {

// What the container made for one asker alone. Keep it as long as the asker, and let the asker go first.
class [[nodiscard]] Belongings
{
public:
	Belongings() = default;
	Belongings(Belongings&&) noexcept = default;
	Belongings& operator=(Belongings&& other) noexcept
	{
		std::swap(_things, other._things);
		other.Free();
		return *this;
	}
	~Belongings() { Free(); }

	bool IsEmpty() const { return _things.empty(); }

	void Add(void* thing, void (*free)(void* thing)) { _things.push_back({thing, free}); }

	// Takes over what belonged to another.
	void Add(Belongings&& others);

	// The last made goes first, since it may use the others.
	void Free();

private:
	struct Thing
	{
		void* Object;
		void (*Free)(void* thing);
	};

	std::vector<Thing> _things;
};

} // namespace rooftop
