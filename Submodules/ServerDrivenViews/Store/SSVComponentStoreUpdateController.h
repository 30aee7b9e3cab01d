#pragma once

#include "Platform/URLLoading/URLSession.h"
#include "ServerDrivenViews/Store/SSVComponentStore.h"

#include <deque>

// Brings the store in line with the server: sends the update call, downloads the packages that changed and applies the
// response. Updates run one after another. Main thread only.
class SSVComponentStoreUpdateController : public Object
{
public:
    using Completion = std::function<void(const Error &)>;

    SSVComponentStoreUpdateController(std::shared_ptr<SSVComponentStore> store, SSVClient client,
                                      Weak<SSVFacadeDelegate> delegate);

    // A package that fails is reported to the delegate and doesn't fail the update.
    void updateFromURL(const QUrl &url, Completion completion);
    bool isUpdating() const { return !updates_.empty(); }

private:
    struct Update
    {
        QUrl url;
        Completion completion;
        SSVComponentStoreUpdateCallResponse response = {};
        SSVPackages packages = {};
    };

    void start();
    void sendUpdateCall(const SSVComponentStoreUpdateCallRequest &stored);
    void downloadPackages(qsizetype firstIndex);
    void apply();
    void finish(const Error &error);
    void send(const URLRequest &request, URLSessionTask::Completion completion);

    const std::shared_ptr<SSVComponentStore> store_;
    const SSVClient client_;
    const Weak<SSVFacadeDelegate> delegate_;
    const URLSession session_{URLSessionConfiguration::ephemeral()};
    std::deque<Update> updates_; // the first is running
    RequestHandle request_;
};
