#pragma once

#include "Platform/Foundation/Error.h"

#include <functional>
#include <map>
#include <memory>
#include <set>

class OfflineMapDownload;
class RZCompletedResvana;

struct OfflineMapRequest
{
    bool jsonOnly = false; // only the routing graph
    bool silent = false;   // without a loading sheet
};

// Downloads the surroundings of reserved properties, which must have a map. Main thread only.
class OfflineMapDownloader
{
public:
    static OfflineMapDownloader &sharedInstance();

    OfflineMapDownloader();

    // Completes once, with URLError::Cancelled if the user closes the loading sheet.
    void downloadMapDataForResvana(const std::shared_ptr<RZCompletedResvana> &resvana, const OfflineMapRequest &request,
                                   std::function<void(const Error &)> completion);
    // Without a loading sheet, and without reporting the result.
    void backgroundDownloadMapForResvana(const std::shared_ptr<RZCompletedResvana> &resvana);
    // Removes the maps of all other properties, and cancels their downloads.
    void removeAllExcept(const std::set<qint64> &hotelIDs);

private:
    void removeDownload(const std::pair<qint64, bool> &key);

    std::map<std::pair<qint64, bool>, std::shared_ptr<OfflineMapDownload>> downloads_; // by property and `jsonOnly`
};
