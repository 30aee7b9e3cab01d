#pragma once

#include "Core/Discovery/SeenContent.h"
#include "Core/Networking/RZMobileBackendService.h"

// Loads the content of one discovery screen. What the user saw before is available at once, and stays when a request
// fails. Main thread only; destroying it cancels the request.
template <std::derived_from<RZJSONWrapper> Content>
class DiscoveryLoader
{
public:
    using Completion = RZMobileBackendService::Completion<std::shared_ptr<const Content>>;
    // Names the content, including its language, and requests it.
    struct Source
    {
        QString name;
        std::function<RequestHandle(Completion)> send;
    };

    // Null until something is loaded.
    const std::shared_ptr<const Content> &content() const { return content_; }
    bool isLoading() const { return isLoading_; }

    // Cancels the previous request. `changed` is called for content that was seen before, and after the response. The
    // error is empty unless there is nothing to show.
    void load(Source source, std::function<void(const Error &)> changed)
    {
        cancel();
        const QVariantMap seen = SeenContent::load(source.name);
        content_ = seen.isEmpty() ? nullptr : RZJSONWrapper::fromJSON<Content>(seen);
        isLoading_ = true;
        if (content_)
            changed({});
        request_ = source.send([this, name = source.name, changed](const auto &response, const Error &error) {
            isLoading_ = false;
            if (response) {
                content_ = response;
                SeenContent::store(storedForm(*response), name);
            }
            changed(content_ ? Error() : error);
        });
    }
    void cancel()
    {
        request_.cancel();
        isLoading_ = false;
    }

private:
    static QVariantMap storedForm(const Content &content)
    {
        QVariantMap stored = content.asDictionary();
        // These belong to the account.
        QVariantList destinations = stored.value("destinations").toList();
        for (QVariant &destination : destinations) {
            QVariantMap described = destination.toMap();
            described.remove("is_in_user_favourites");
            destination = described;
        }
        if (!destinations.isEmpty())
            stored["destinations"] = destinations;
        return stored;
    }

    std::shared_ptr<const Content> content_;
    RequestHandle request_;
    bool isLoading_ = false;
};
