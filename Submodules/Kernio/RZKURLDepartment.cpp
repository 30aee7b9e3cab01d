/*
 * Finds the agent responsible for a host or URL and sends requests in its name. The agents
 * function is asked afresh for an address, a request and a challenge, so changed service URLs take
 * effect without a new session. send() adds the agent's credentials, lets its mangler alter the
 * headers, starts the task, and gives the response headers to the mangler for the response URL
 * before the completion runs.
 */
#include "Kernio/RZKURLDepartment.h"

#include "Kernio/RZKSecurityConsultant.h"

#include <algorithm>

namespace {

// The strict comparison keeps the first of equally long base paths. The result points into agents,
// so that vector must outlive it.
const RZKAgent *agentFor(const QUrl &url, const std::vector<RZKAgent> &agents)
{
    const RZKAgent *closest = nullptr; // services may share a host
    for (const RZKAgent &agent : agents) {
        if (agent.handlesURL(url) && (!closest || agent.base.path().size() > closest->base.path().size()))
            closest = &agent;
    }
    return closest;
}

URLSessionConfiguration configuration(RZKURLDepartment::Agents agents,
                                      std::shared_ptr<const RZKSecurityConsultant> consultant, const QString &userAgent)
{
    URLSessionConfiguration configuration = URLSessionConfiguration::ephemeral(); // responses contain private data
    configuration.headers.set("User-Agent", userAgent);
    configuration.simultaneousTransfers = 4;
    configuration.answerChallenge = [agents = std::move(agents), consultant](const AuthenticationChallenge &challenge) {
        // Kept in a local because the consultant receives a pointer into it.
        const std::vector<RZKAgent> known = agents();
        const auto agent = std::ranges::find_if(
            known, [&](const RZKAgent &agent) { return agent.isAt(challenge.host, challenge.port); });
        return consultant->dealWithAuthenticationChallenge(challenge, agent == known.end() ? nullptr : &*agent);
    };
    return configuration;
}

} // namespace

// session_ is built from agents_, so agents_ must stay declared first.
RZKURLDepartment::RZKURLDepartment(Agents agents, std::shared_ptr<const RZKSecurityConsultant> consultant,
                                   const QString &userAgent)
    : agents_(std::move(agents)), session_(configuration(agents_, std::move(consultant), userAgent))
{
}

QUrl RZKURLDepartment::address(RZKHost host, const QString &path) const
{
    const std::vector<RZKAgent> agents = agents_();
    const auto agent = std::ranges::find(agents, host, &RZKAgent::host);
    if (agent == agents.end())
        return {};
    QUrl url = agent->base;
    // Adds a slash only where the base lacks one: "/api" and "/api/" both turn "deals" into
    // "/api/deals".
    url.setPath(url.path() + (url.path().endsWith(u'/') ? "" : "/") + path);
    return url;
}

std::shared_ptr<URLSessionTask> RZKURLDepartment::send(URLRequest request, double priority,
                                                       URLSessionTask::Completion completion) const
{
    const std::vector<RZKAgent> agents = agents_();
    if (const RZKAgent *agent = agentFor(request.url, agents)) {
        const QByteArray credentials = (agent->user + u':' + agent->password).toUtf8();
        request.headers.set("Authorization", "Basic " + QString::fromLatin1(credentials.toBase64()));
        if (agent->headerMangler)
            agent->headerMangler->mangleRequestHeaders(request);
    }
    const auto task = session_.dataTask(request);
    task->setPriority(priority);
    // The captured agents are the ones the request was sent with, even if the service URLs change
    // during the transfer.
    task->resume(DispatchQueue::background(),
                 [agents, completion = std::move(completion)](const URLSessionTask::Outcome &outcome) {
                     // Use the response URL: the request may have been redirected.
                     const RZKAgent *agent = agentFor(outcome.response.url, agents);
                     if (agent && agent->headerMangler)
                         agent->headerMangler->parseResponseHeaders(outcome.response.headers);
                     completion(outcome);
                 });
    return task;
}
