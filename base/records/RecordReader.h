#pragma once

#include "base/records/ContentLink.h"
#include "base/records/JsonEvents.h"

#include <vector>

namespace rooftop {

// Fills described values from the events of a JSON text. The rules of saved documents and those of content
// differ in a few places, and in what becomes of an error.
class RecordReader : public JsonEvents
{
public:
	enum class Rules { Saved, Content };

	RecordReader(Rules rules, const Description& type, void* value) : _rules(rules), _next{&type, value} {}

	void Null() override;
	void Bool(bool value) override;
	void Integer(std::int64_t value) override;
	void Number(double value, std::string_view written) override;
	void String(std::string_view value) override;
	void StartObject() override;
	void Key(std::string_view name) override;
	void EndObject() override;
	void StartArray() override;
	void EndArray() override;

	// Texts that stand for assets or scene objects; only content has them.
	std::vector<ContentLink> Links;

	// Members of things of the scene that content names; all others have their defaults.
	std::vector<const void*> Named;

protected:
	enum class Fault { Document, Cast, Check };

	// The value with this number, counted from 1 in the order of the text, doesn't fit. Unless this throws,
	// the value is skipped and reading goes on. What a record's own check threw can be thrown again.
	virtual void Refuse(int value, std::string message, Fault fault = Fault::Document) = 0;

private:
	// Where a value goes; without a type it is skipped.
	struct Slot
	{
		const Description* Type = nullptr;
		void* Place = nullptr;

		bool Is(Shape shape) const { return Type && Type->Shape == shape; }
	};

	// An object or array that has begun and not ended.
	struct Frame
	{
		int Start = 0;              // the number of this value
		Slot Value;                 // the record, list or map
		Slot Unborn;                // waits for a record, which is made once its kind is known
		std::span<const Member> Members = {};
		std::size_t NextMember = 0; // texts mostly keep the order of the description
		std::size_t FirstSeen = 0;  // where its members begin in _seen
		std::size_t FirstLink = 0;  // where its links begin
	};

	Slot Take();
	Slot TakeFilled();
	Slot TakeNested();
	template<class Add>
	void* Grow(const Frame& frame, Add add);
	Frame& Begin();
	void Fill(Frame& frame, Slot value);
	void CreateUntagged(Frame& frame);
	void Create(Frame& frame, const Description& kind);
	void ReadTag(std::string_view tag);
	Slot FindMember(Frame& frame, std::string_view name);
	Slot FindEntry(const Frame& frame, std::string_view key);
	void Finish(const Frame& frame);
	bool IsRead(const Member& member) const;
	void RefuseFound(const Description& type, std::string_view found, Fault fault = Fault::Document);
	void RefuseScalar(const Description& type, std::string_view found);

	const Rules _rules;
	std::vector<Frame> _frames;
	std::vector<bool> _seen;
	Slot _next;          // of the root, or under the key that was just read
	bool _isTag = false; // the next text names the kind of the unborn record
	int _count = 0;      // of values so far
};

} // namespace rooftop
