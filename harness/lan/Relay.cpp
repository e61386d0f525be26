/*
 * Passes UDP and TCP traffic between two devices through a queue ordered by due time. Each run
 * first accepts a new guest, then reads what has arrived and queues it with delay, and finally
 * performs the deliveries that are due. With no delay, data is therefore handed on in the same
 * run. Time comes only from the caller.
 */
#include "harness/lan/Relay.h"
#include <unistd.h>

/// Of this process alone. The system hands out higher ones, and would give one to another test before a game listens there.
static int ownPort(int number) { return 20000 + getpid() % 4000 * 3 + number; }

// Process 4001, for example, gets 20003, 20004 and 20005; the highest possible port is 31999.
Relay::Relay() : hostTcp(ownPort(0)), hostUdp(ownPort(1)), guestUdp(ownPort(2)) {}

void Relay::run(double time)
{
    time_ = time;
    if (auto guest = asHostTcp->accept()) {
        toGuest = {std::move(guest)};
        toHost = {std::make_shared<TcpStream>(LOOPBACK, hostTcp)};
    }
    carry(*asHostUdp, *asGuestUdp, hostUdp);
    carry(*asGuestUdp, *asHostUdp, guestUdp);
    carry(toGuest, toHost);
    carry(toHost, toGuest);
    while (!underWay_.empty() && underWay_.begin()->first <= time) underWay_.extract(underWay_.begin()).mapped()();
}

void Relay::carry(UdpPort& in, UdpPort& out, int port)
{
    while (auto datagram = in.receive(1500)) {
        bytesCarried += datagram->data.size();
        const auto deliver = [&out, port, data = datagram->data] { out.send(LOOPBACK, port, data); };
        const double due = time_ + link.delay + random_.next() * link.jitter;
        // Loss and doubling are drawn separately, so a datagram lost here may still arrive once,
        // late, as its double.
        if (random_.next() >= link.loss) underWay_.emplace(due, deliver);
        if (random_.next() < link.doubling) underWay_.emplace(due + random_.next() * 1000, deliver);
    }
}

/// In order and whole, but cut in two anywhere.
void Relay::carry(Stream& back, Stream& on)
{
    if (!back.receiver || !on.receiver) return;
    const auto later = [&](std::function<void()> deliver) {
        // Never earlier than the part before: if that is due at 110 and this one would be at 46,
        // it also gets 110, and the multimap keeps equal times in order of insertion.
        on.busyUntil = std::max(on.busyUntil, time_ + link.delay + random_.next() * link.jitter);
        underWay_.emplace(on.busyUntil, std::move(deliver));
    };
    const Bytes bytes = back.receiver->read();
    bytesCarried += bytes.size();
    const auto cut = bytes.begin() + ptrdiff_t(random_.next() * double(bytes.size()));
    for (const Bytes& part : {Bytes(bytes.begin(), cut), Bytes(cut, bytes.end())})
        if (!part.empty()) later([part, receiver = on.receiver] { receiver->write(part); });
    if (back.receiver->state() != TcpStream::State::Closed) return;
    // Closing queues behind the last bytes, so they are written first. The lambda shares ownership
    // of the stream, which may be replaced by then.
    later([receiver = on.receiver] { receiver->close(); });
    // With one receiver gone, carry returns early in both directions until another guest connects.
    back.receiver = nullptr;
}
