#pragma once

#include "Kernio/RZKURLDepartment.h"
#include "Platform/Foundation/Weak.h"

// Receives exactly one callback for each command, on the main thread.
class XYDelegate
{
public:
    virtual ~XYDelegate() = default;
    // The raw body. Check it with errorsFromXYResponse().
    virtual void callDidFinish(const QByteArray &data) = 0;
    virtual void methodDidFail(const QString &method, const Error &error) = 0;
};

// Posts one command at a time to the mobile API. Starting another command or destroying the call cancels the running
// one. Main thread only.
class XYCall
{
public:
    explicit XYCall(Weak<XYDelegate> delegate);
    XYCall(const XYCall &) = delete;
    XYCall &operator=(const XYCall &) = delete;
    ~XYCall() { cancel(); }

    // Without a language, the application's is sent.
    void callMethod(const QString &method, const QVariantMap &parameters, int version, const QString &language = {});
    // The key of a command's output in the response's "mythread".
    static QString tagForMethod(const QString &method) { return u'%' + method + u'%'; }

private:
    struct Running
    {
        Weak<XYDelegate> delegate;
        std::shared_ptr<URLSessionTask> task = {};
    };

    void cancel();

    Weak<XYDelegate> callDelegate_;
    RZKURLDepartment department_;
    std::shared_ptr<Running> running_;
};
