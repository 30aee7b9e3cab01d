#pragma once

#include "Core/Tracking/RZSkrellManager.h"

#include <atomic>

// Returns and clears all logged events.
inline QVariantMap eventsSoFar()
{
    struct Events
    {
        QVariantMap fields;
        std::atomic<int> batches = 0;
    };
    const auto events = std::make_shared<Events>();
    RZSkrellManager &log = RZSkrellManager::sharedSkrellManager();
    log.setUpload([events](const QVariantMap &uploaded, const std::function<void(bool)> &completion) {
        for (const auto &[name, field] : uploaded.asKeyValueRange())
            events->fields[name] = events->fields[name].toList() + field.toList();
        ++events->batches;
        completion(true);
    });
    log.uploadNow();
    for (int before = -1; before < events->batches;) {
        before = events->batches;
        (void)log.numberOfSkrells({}); // drains the queue so that the next batch can be sent
    }
    log.setUpload({});
    return events->fields;
}
