#pragma once

#include "Core/Networking/BackgroundSessions/RZBackgroundURLSessionHandler.h"

#include <map>

// Routes the events of a background session to the handler that registered it. Main thread only.
class RZBackgroundURLSessionManager : public Object
{
public:
    static const std::shared_ptr<RZBackgroundURLSessionManager> &shared();

    // Call it from the feature's Install.cpp. The handler is created on first use.
    template <std::derived_from<RZBackgroundURLSessionHandler> Handler>
    void addHandlerClass()
    {
        handlers_[Handler::handlerIdentifier].make = [] { return std::make_shared<Handler>(); };
    }
    // Both return null if the class wasn't added.
    template <std::derived_from<RZBackgroundURLSessionHandler> Handler>
    std::shared_ptr<Handler> handlerInstanceByClass()
    {
        return std::dynamic_pointer_cast<Handler>(handlerInstanceByID(Handler::handlerIdentifier));
    }
    std::shared_ptr<RZBackgroundURLSessionHandler> handlerInstanceByID(const QString &handlerID);

    // Completes even if no handler owns the session.
    void handleEventsForURLSession(const QString &sessionID, std::function<void()> completion);

private:
    struct HandlerClass
    {
        std::function<std::shared_ptr<RZBackgroundURLSessionHandler>()> make;
        std::shared_ptr<RZBackgroundURLSessionHandler> instance;
    };

    std::map<QString, HandlerClass> handlers_;
    const std::shared_ptr<RZBackgroundURLSessionMappingStore> mappingStore_ =
        std::make_shared<RZBackgroundURLSessionMappingStore>();
};
