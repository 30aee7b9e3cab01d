#pragma once

#include "Platform/Foundation/RequestHandle.h"
#include "Platform/Foundation/Subscription.h"
#include "Platform/MapView/Ground/MapScene.h"

#include <map>

class MKTileOverlayRenderer;

// Loads the tiles that one map needs, normally from the map service. Decoded tiles are kept in a cache that all maps
// share, and responses in the URL cache. Main thread only.
class MapTileLoader
{
public:
    // The callback runs whenever the last running request has ended.
    explicit MapTileLoader(std::function<void()> didFinish);

    // Cancels the requests that this camera doesn't need. A tile that failed is requested again after a while.
    void load(const MapCamera &camera);
    bool isLoading() const { return !requests_.empty(); }
    bool hasFailed() const { return !failed_.empty(); }
    // The best that is available for the last camera.
    std::vector<MapScene::Tile> tiles() const;

    // Replaces the tiles that the map service doesn't deliver, or all of them. Null removes the replacement.
    void setSubstitute(std::shared_ptr<MKTileOverlayRenderer> substitute);

private:
    bool usesService() const;
    void requestMissingTiles();
    RequestHandle request(const MapTileID &id);
    void loadSubstitute(const MapTileID &id);
    void receive(const MapTileID &id, const std::shared_ptr<const MapTile> &tile);
    void finish(const MapTileID &id, const std::shared_ptr<const MapTile> &tile);
    void retryFailedTiles();

    const std::function<void()> didFinish_;
    // Results that are on their way to the main queue hold this weakly.
    const std::shared_ptr<MapTileLoader *> self_ = std::make_shared<MapTileLoader *>(this);
    std::map<MapTileID, std::shared_ptr<const MapTile>> wanted_; // null until loaded
    std::map<MapTileID, RequestHandle> requests_;
    std::vector<MapTileID> failed_;
    std::shared_ptr<MKTileOverlayRenderer> substitute_;
    std::map<MapTileID, std::shared_ptr<const MapTile>> substitutes_; // of tiles that failed
    Subscription retry_;
};
