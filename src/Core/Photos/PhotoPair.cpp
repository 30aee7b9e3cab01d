/*
 * Pairs each small photo with the first unused large one of the same ID, then appends the
 * leftovers. Small IDs 1, 2 and large IDs 2, 3 give pairs for 1, 2 and 3.
 */
#include "Core/Photos/PhotoPair.h"

std::vector<PhotoPair> pairPhotos(const std::vector<PhotoURL> &small, std::vector<PhotoURL> large)
{
    std::vector<PhotoPair> pairs;
    const auto add = [&pairs](const PhotoURL &smaller, const PhotoURL &larger) {
        // A missing URL is filled from the other size.
        if (!smaller.URL.isEmpty() || !larger.URL.isEmpty())
            pairs.push_back({smaller.URL.isEmpty() ? larger : smaller, larger.URL.isEmpty() ? smaller : larger});
    };
    for (const PhotoURL &photo : small) {
        // Photos without an ID all have 0, so they are matched in order.
        const auto match = std::ranges::find(large, photo.ID, &PhotoURL::ID);
        if (match == large.end()) {
            add(photo, photo);
        } else {
            add(photo, *match);
            // Without this, photos sharing an ID would all get the same partner, and matched ones
            // would be added again below.
            large.erase(match);
        }
    }
    for (const PhotoURL &photo : large)
        add(photo, photo);
    return pairs;
}
