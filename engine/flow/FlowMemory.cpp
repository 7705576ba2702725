#include "engine/flow/FlowMemory.h"

#include <new>

namespace rooftop {

namespace {

constexpr std::size_t Line = 64; // of the processor's cache
constexpr std::size_t BlockSize = 64 * 1024;

struct Piece
{
	Piece* Next;
};

// Free pieces of 1 line, 2 lines and so on. Larger ones are rare and come from the heap.
constexpr std::size_t MaxLines = 32;
Piece* freePieces[MaxLines + 1];

// The address sanitizer notices that somebody uses a flow that is gone only if its memory isn't used again.
#ifdef __has_feature
constexpr bool IsPooled = !__has_feature(address_sanitizer);
#elif defined(__SANITIZE_ADDRESS__)
constexpr bool IsPooled = false;
#else
constexpr bool IsPooled = true;
#endif

std::size_t LinesOf(std::size_t size) { return (size + Line - 1) / Line; }

// Cuts a block into pieces, the first on top.
void AddBlock(std::size_t lines)
{
	const std::size_t size = lines * Line;
	char* block = static_cast<char*>(::operator new(BlockSize, std::align_val_t(Line)));
	for (std::size_t i = BlockSize / size; i-- > 0;)
		freePieces[lines] = new (block + i * size) Piece{freePieces[lines]};
}

} // namespace

void* FlowMemory::Take(std::size_t size)
{
	const std::size_t lines = LinesOf(size);
	if (!IsPooled || lines > MaxLines)
		return ::operator new(size);
	if (!freePieces[lines])
		AddBlock(lines);
	Piece* piece = freePieces[lines];
	freePieces[lines] = piece->Next;
	return piece;
}

void FlowMemory::Free(void* memory, std::size_t size)
{
	const std::size_t lines = LinesOf(size);
	if (!IsPooled || lines > MaxLines)
		::operator delete(memory);
	else
		freePieces[lines] = new (memory) Piece{freePieces[lines]};
}

} // namespace rooftop
