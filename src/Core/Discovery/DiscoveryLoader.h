#pragma once

#include "Core/Discovery/SeenContent.h"
#include "Core/Networking/RZMobileBackendService.h"
#include "Platform/Foundation/Calendar.h"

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
    // Some content depends on the month.
    bool isFromToday() const { return responseDay_ == Calendar::today(); }

    // Cancels the previous request. `changed` is called for content that was seen before, and after the response. The
    // error is empty unless there is nothing to show. The content in the former language stays until then.
    void load(Source source, std::function<void(const Error &)> changed)
    {
        cancel();
        if (const QVariantMap seen = SeenContent::load(source.name); !seen.isEmpty()) {
            if (const std::shared_ptr<const Content> content = RZJSONWrapper::fromJSON<Content>(seen))
                content_ = content;
        }
        isLoading_ = true;
        if (content_)
            changed({});
        request_ = source.send([this, name = source.name, changed](const auto &response, const Error &error) {
            isLoading_ = false;
            if (response) {
                content_ = response;
                responseDay_ = Calendar::today();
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
    QDate responseDay_;
};
