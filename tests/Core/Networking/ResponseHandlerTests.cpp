/*
 * Checks how a response handler merges a transport error and the errors of its content handlers
 * into the one error that its callback receives.
 */
#include "Core/Networking/RZBackendResponseHandler.h"
#include "Kernio/RZKRequisition.h"

#include <gtest/gtest.h>

TEST(ResponseHandlerTests, CombinesTransportAndContentErrorsInChainOrder)
{
    Error combined;
    RZBackendResponseHandler<int> handler([&](const auto &, const Error &error) { combined = error; });
    // The value 50 exceeds 20 and 10 but not 99, so two errors are expected, in the order the
    // handlers were added and not by size.
    for (const int limit : {20, 99, 10})
        handler.addContentHandler([limit](int value, const auto &, const Error &) {
            return value > limit ? Error("limit", limit) : Error();
        });
    const RZKRequisition request;

    handler.handleResponse(std::make_shared<int>(50), request, {});
    EXPECT_TRUE(combined.is(RZBackendResponseHandlerDomain, 0));
    EXPECT_EQ(combined.details(),
              (QVariantMap{
                  {"ContentErrors",
                   QVariantList{QVariant::fromValue(Error("limit", 20)), QVariant::fromValue(Error("limit", 10))}}}));

    // Without a result, only the transport error is reported.
    handler.handleResponse(nullptr, request, Error("network", 1));
    EXPECT_EQ(combined.details(), (QVariantMap{{"SystemError", QVariant::fromValue(Error("network", 1))}}));

    handler.handleResponse(std::make_shared<int>(5), request, {});
    EXPECT_FALSE(combined);
}
