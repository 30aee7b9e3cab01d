/*
 * Pairs a WeChat request with its reply: the operation keeps the callback that takes the response,
 * and both carry the kind of request.
 */
#pragma once

#include <QString>

#include <functional>

enum class RZWechatOperationKind { Authorization, Message };

struct RZWechatResponse
{
    // The service's codes.
    enum ErrorCode { Success = 0, Cancelled = -2, Denied = -4 };

    RZWechatOperationKind kind;
    int errorCode = Success;
    QString errorText = {}, code = {}, state = {}, language = {}, country = {};
};

struct RZWechatOperation
{
    RZWechatOperationKind kind;
    std::function<void(const RZWechatResponse &)> callback;
};
