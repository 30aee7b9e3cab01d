/*
 * Fetches the bytes of a tile from the overlay, decodes them on the queue where the overlay
 * completes, and passes the result to the main queue.
 */
#include "Platform/MapView/Overlays/MKTileOverlayRenderer.h"

#include "Platform/Foundation/DispatchQueue.h"

void MKTileOverlayRenderer::loadTile(const MapTileID &id,
                                     std::function<void(std::shared_ptr<const MapTile>)> completion) const
{
    // Flipped overlays count rows from the south: at level 3, row 1 becomes 8 - 1 - 1 = 6.
    const int row = tiles_->isGeometryFlipped() ? (1 << id.level) - 1 - id.row : id.row;
    tiles_->loadTileAtPath({id.column, row, id.level},
                           [completion = std::move(completion)](const QByteArray &data, const Error &) {
                               auto tile = data.isEmpty() ? std::nullopt : MapTile::decode(data);
                               const auto shared = tile ? std::make_shared<const MapTile>(std::move(*tile)) : nullptr;
                               DispatchQueue::main().async([completion, shared] { completion(shared); });
                           });
}
