#pragma once

#include <functional>
#include <memory>

class RZCompletedResvana;
struct OfflineMapRequest;

// Downloads a property's surroundings and tells the user about a failure. Completes with whether they are stored.
void downloadOfflineMap(const std::shared_ptr<RZCompletedResvana> &resvana, const OfflineMapRequest &request,
                        std::function<void(bool isStored)> completion);

// A confirmation downloads the map on Wi-Fi when it appears, and otherwise offers it when the user leaves. `leave` runs
// unless the map is then downloaded. Neither does anything for a cancelled reservation or one without a map.
void loadOfflineMapOnWiFi(const std::shared_ptr<RZCompletedResvana> &resvana);
void offerOfflineMapWithoutWiFi(const std::shared_ptr<RZCompletedResvana> &resvana, std::function<void()> leave);
