#pragma once

#include "Core/Guides/Download/RZOfflineGuideIndex.h"
#include "Platform/Foundation/Subscription.h"

// Whether a guide's map can be used offline, and how far its download is. Main thread only.
class GuideMapDownload
{
public:
    enum class State { NotStored, Loading, Stored };
    // The error says why a download has failed, and is empty for all other changes.
    using Changed = std::function<void(const Error &failure)>;

    GuideMapDownload(qint64 ufi, Changed changed) : ufi_(ufi), changed_(std::move(changed)) {}

    State state() const { return state_; }
    // From 0 to 1, while it is loading.
    double progress() const { return progress_; }

    // Reads the state, and follows a download until stopObserving().
    void startObserving();
    void stopObserving() { observation_.end(); }

    // Downloads the whole guide, so that photos are available offline too.
    void start();
    void cancel();
    void remove();

private:
    void follow();
    void didAdvance(const RZOfflineGuideIndex &index);
    void setState(State state, double progress = 0, const Error &failure = {});

    const qint64 ufi_;
    const Changed changed_;
    State state_ = State::NotStored;
    double progress_ = 0;
    Subscription observation_;
};
