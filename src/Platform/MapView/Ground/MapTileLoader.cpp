/*
 * Keeps the tiles for one camera at hand: it works out which tiles cover the view, takes them from
 * the shared cache or requests them, and tries failed ones again. load() sets what is wanted, and
 * the answers end in finish(), which stores the tile or notes the failure and reports when no
 * request is left. A substitute renderer steps in for tiles that the service fails to deliver, or
 * for the service as a whole. Service answers are decoded on a background queue and reach the
 * loader on the main queue.
 */
#include "Platform/MapView/Ground/MapTileLoader.h"

#include "Platform/Foundation/Singletons.h"
#include "Platform/MapServices/MapService.h"
#include "Platform/MapView/Overlays/MKTileOverlayRenderer.h"
#include "Platform/URLLoading/URLSession.h"

#include <QCache>

#include <cmath>

namespace {

struct SharedTiles
{
    URLSession session;
    QCache<MapTileID, std::shared_ptr<const MapTile>> decoded{60'000}; // cost in features

    std::shared_ptr<const MapTile> find(const MapTileID &id)
    {
        const auto *tile = decoded.object(id);
        // Returns a shared copy, because the cache may delete its entry at a later insertion while
        // a map still uses the tile.
        return tile ? *tile : nullptr;
    }
};

std::vector<MapTileID> tilesCovering(const MapCamera &camera)
{
    const int zoom = camera.wholeZoom();
    // At such low zoom levels no tiles are used, and the scene shows just the built-in land.
    if (zoom < MapTileID::coarsestLevel)
        return {};
    // One level coarser than the zoom: zoom 12 takes level 11, with 2048 tiles a side. Beyond the
    // finest level its tiles are enlarged.
    const int level = std::clamp(zoom - 1, MapTileID::coarsestLevel, MapTileID::finestLevel);
    const int count = 1 << level;
    const auto index = [count](double position) { return int(std::floor(position / MKMapSizeWorld * count)); };
    const MKMapRect rect = camera.visibleRect();
    std::vector<MapTileID> ids;
    // Rows end at the top and bottom of the world, while columns wrap around: with 8 columns, -1
    // becomes 7 and 8 becomes 0.
    for (int row = std::max(index(rect.y), 0); row <= std::min(index(rect.y + rect.height), count - 1); ++row) {
        for (int column = index(rect.x); column <= index(rect.x + rect.width); ++column)
            ids.push_back({level, (column + count) % count, row});
    }
    return ids;
}

std::shared_ptr<const MapTile> tileFrom(const QUrl &url, const URLSessionTask::Outcome &outcome)
{
    if (outcome.error || outcome.response.status != 200)
        return nullptr;
    std::optional<MapTile> tile = MapTile::decode(outcome.body);
    if (!tile) {
        URLResponseCache::shared()->remove(url); // or the next attempt would get the same data
        return nullptr;
    }
    return std::make_shared<MapTile>(std::move(*tile));
}

} // namespace

MapTileLoader::MapTileLoader(std::function<void()> didFinish) : didFinish_(std::move(didFinish)) {}

void MapTileLoader::load(const MapCamera &camera)
{
    // The old set is kept for a moment so that tiles already loaded carry over. With neither the
    // service nor a substitute, the new set stays empty, which also drops the running requests
    // below.
    const auto previous = std::exchange(wanted_, {});
    if (MapService::isAvailable() || substitute_) {
        for (const MapTileID &id : tilesCovering(camera))
            wanted_[id] = previous.contains(id) ? previous.at(id) : nullptr;
    }
    std::erase_if(requests_, [this](const auto &request) { return !wanted_.contains(request.first); });
    std::erase_if(failed_, [this](const MapTileID &id) { return !wanted_.contains(id); });
    std::erase_if(substitutes_, [this](const auto &tile) { return !wanted_.contains(tile.first); });
    requestMissingTiles();
}

bool MapTileLoader::usesService() const
{
    return !substitute_ || !substitute_->canReplaceMapContent();
}

void MapTileLoader::requestMissingTiles()
{
    for (auto &[id, tile] : wanted_) {
        // The cache holds tiles from the service alone, so it is passed over when the substitute
        // replaces them.
        if (!tile && usesService())
            tile = singleton<SharedTiles>().find(id);
        // The right side runs first, so the entry appears after request() has returned. An answer
        // has to come later than that, because finish() ignores an id without an entry.
        if (!tile && !requests_.contains(id) && std::ranges::count(failed_, id) == 0)
            requests_[id] = request(id);
    }
}

RequestHandle MapTileLoader::request(const MapTileID &id)
{
    if (!usesService()) {
        loadSubstitute(id);
        // The empty handle has nothing to cancel, but its entry in requests_ still makes the tile
        // count as loading.
        return {};
    }
    const QUrl url = MapService::url(QStringLiteral("tiles/%1/%2/%3").arg(id.level).arg(id.column).arg(id.row));
    const auto task = singleton<SharedTiles>().session.dataTask({.url = url});
    task->resume(DispatchQueue::background(), [id, url, loader = std::weak_ptr(self_)](const auto &outcome) {
        // tileFrom runs while the captures are set up, so decoding stays off the main queue. If
        // the loader is gone by the time the result arrives, lock() yields null and the result is
        // dropped.
        DispatchQueue::main().async([id, loader, tile = tileFrom(url, outcome)] {
            if (const auto self = loader.lock())
                (*self)->receive(id, tile);
        });
    });
    return RequestHandle(task);
}

void MapTileLoader::receive(const MapTileID &id, const std::shared_ptr<const MapTile> &tile)
{
    // A failure for a tile no longer requested goes to finish() too, which ignores it, so no
    // substitute is loaded in vain.
    if (tile || !substitute_ || !requests_.contains(id))
        finish(id, tile);
    else
        loadSubstitute(id);
}

void MapTileLoader::loadSubstitute(const MapTileID &id)
{
    substitute_->loadTile(id, [id, loader = std::weak_ptr(self_)](const std::shared_ptr<const MapTile> &replacement) {
        const auto self = loader.lock();
        if (!self)
            return;
        // The substitute may have been removed in the meantime. Its tile is then not kept, but the
        // request must still be finished or isLoading() would remain true.
        if (replacement && (*self)->substitute_)
            (*self)->substitutes_[id] = replacement;
        (*self)->finish(id, nullptr);
    });
}

void MapTileLoader::finish(const MapTileID &id, const std::shared_ptr<const MapTile> &tile)
{
    // The camera has moved on and doesn't need this tile. Continuing would put it back into
    // wanted_.
    if (requests_.erase(id) == 0)
        return;
    if (tile) {
        wanted_[id] = tile;
        substitutes_.erase(id);
        // The extra 1 gives a tile without features a cost as well. The cache owns the new pointer
        // and may delete it at once if the tile is too costly, which does no harm as wanted_
        // shares the tile.
        singleton<SharedTiles>().decoded.insert(id, new std::shared_ptr(tile), std::ssize(tile->features) + 1);
    } else if (!usesService()) {
        // An empty tile stands in where the substitute has nothing. Unlike null it counts as
        // loaded, so it is not requested over and over.
        wanted_[id] = substitutes_.contains(id) ? substitutes_.at(id) : std::make_shared<const MapTile>();
    } else {
        constexpr double retryDelay = 10;
        // While an id is listed here, requestMissingTiles() passes it over, so panning doesn't
        // repeat a failed request before the delay is up.
        failed_.push_back(id);
        retry_ = DispatchQueue::main().after(retryDelay, [this] { retryFailedTiles(); });
    }
    // Comes last, so that the callback finds the final state in tiles() and hasFailed().
    if (requests_.empty())
        didFinish_();
}

void MapTileLoader::retryFailedTiles()
{
    failed_.clear();
    requestMissingTiles();
}

void MapTileLoader::setSubstitute(std::shared_ptr<MKTileOverlayRenderer> substitute)
{
    substitute_ = std::move(substitute);
    substitutes_.clear();
    // Failed tiles are requested at once instead of after the delay, which gives a new substitute
    // its turn.
    retryFailedTiles();
}

std::vector<MapScene::Tile> MapTileLoader::tiles() const
{
    std::vector<MapScene::Tile> tiles;
    // Works on copies, so a tile filled in below still counts as missing in wanted_ and is
    // replaced when the right one arrives.
    for (auto [id, content] : wanted_) {
        if (const auto substitute = substitutes_.find(id); !content && substitute != substitutes_.end())
            content = substitute->second;
        // After zooming in, the tile of the level before often covers the place. It is listed
        // under the finer id, and MapTilePainter cuts it to that tile's square.
        for (MapTileID coarser = id.parent(); !content && coarser.isValid(); coarser = coarser.parent())
            content = singleton<SharedTiles>().find(coarser);
        if (content)
            tiles.push_back({id, content});
    }
    return tiles;
}
